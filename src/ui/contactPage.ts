import { withQuery } from '../api/http/request';
import type { UserData } from '../core/records/user';
import { webSite } from '../core/webSite';

/** Where the support can be written to, as the screen for web pages takes it. */
export const contactPage = ({ id, email }: UserData) => ({
  title: 'Contact Us',
  webUrl: withQuery(`${webSite}/contact-us`, { user_id: id, email: email ?? '' }),
});
