import { webSite } from '../../core/webSite';

export const taxPolicy = { title: 'TDS Policy', webUrl: `${webSite}/tds-policy` };
