import { isPlaystoreBuild } from '../../../core/config';
import { webSite } from '../../../core/webSite';
import { sms } from '../../../platform/sms';
import { InviteLink } from '../../../ui/account/InviteLink';

/** Opens the SMS app with an invitation. Throws if the user does not send it. */
export async function inviteBySms(mobileNumber: string, teamName: string): Promise<void> {
  const link = isPlaystoreBuild
    ? await InviteLink(teamName)
    : `${webSite}/s8/${encodeURIComponent(teamName)}`;
  const text = `Hey, I Played & Won Cash in Zorvani. Come play with me using my Referral code "${teamName}". You'll get ₹25 instantlyPlay now: ${link}`;
  await sms.compose(mobileNumber, text);
}
