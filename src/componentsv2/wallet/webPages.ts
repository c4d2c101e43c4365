import { webSite } from '../../core/webSite';

/** A page of the web site to which the wallet leads, as the screen that shows it takes it. */
export const taxPolicy = { title: 'TDS Policy', webUrl: `${webSite}/tds-policy` };
