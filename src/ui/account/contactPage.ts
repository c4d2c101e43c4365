import { withQuery } from '../../api/http/request';
import type { UserData } from '../../core/records/user';
import { webSite } from '../../core/webSite';

/** The params of the screen `StaticWebView` for the support's contact page. */
export const contactPage = ({ id, email }: UserData) => ({
  title: 'Contact Us',
  webUrl: withQuery(`${webSite}/contact-us`, { user_id: id, email: email ?? '' }),
});
