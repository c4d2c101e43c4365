import { withQuery } from '../../api/http/request';
import type { UserData } from '../../core/records/user';
import { webSite } from '../../core/webSite';

/** Pages of the web site to which the wallet leads, as the screen that shows them takes them. */
export const taxPolicy = { title: 'TDS Policy', webUrl: `${webSite}/tds-policy` };

export const contactPage = ({ id, email }: UserData) => ({
  title: 'Contact Us',
  webUrl: withQuery(`${webSite}/contact-us`, { user_id: id, email: email ?? '' }),
});
