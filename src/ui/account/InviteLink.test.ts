import { webSite } from '../../core/webSite';
import { links } from '../../platform/links';
import { InviteLink } from './InviteLink';

test('an invitation uses the long link if it cannot be shortened', async () => {
  jest.spyOn(links, 'shorten').mockRejectedValue(new Error('The link could not be shortened'));
  await expect(InviteLink('NightOwls')).resolves.toBe(`${webSite}?referral=NightOwls`);
});
