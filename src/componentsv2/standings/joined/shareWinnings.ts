import { callAllEvents } from '../../../core/analytics';
import { fillShareText } from '../../../core/fillShareText';
import type { Id } from '../../../core/records/id';
import { store } from '../../../core/store';
import { files } from '../../../platform/files';
import { permissions } from '../../../platform/permissions';
import { share } from '../../../platform/share';
import { requestWriteExternalStoragePermission } from '../../../ui/requestWriteExternalStoragePermission';

const getShareTemplate = () => store.getState().userReducer.userData.share_template?.league_winning;

/** Puts the picture of winners among the phone's, unless it is there. Nothing waits for it. */
async function cacheImage(): Promise<void> {
  const { image_url: url } = getShareTemplate() ?? {};
  if (url) await files.cachePicture(url, `memes${url.split('/').pop()}`);
}

/** The same where the user has already allowed it. */
export async function prepareWinningsPicture(): Promise<void> {
  if (await permissions.check('WRITE_EXTERNAL_STORAGE')) await cacheImage();
}

/** Tells friends what the user has won in a match. */
export function shareWinnings(matchId: Id, amount: number): void {
  const { userReducer, leaguesReducer } = store.getState();
  const { team_name: referralCode } = userReducer.userData;
  const matchName = leaguesReducer.matchData[matchId]?.name;
  callAllEvents('share_winnings', false, { referralCode, wonAmount: amount, matchName });

  const { title, message: text } = getShareTemplate() ?? {};
  if (!text) return;
  const message = fillShareText(text, {
    referral_code: referralCode ?? '',
    winning_amount: String(amount),
    match_name: matchName ?? '',
  });
  // Not at once: a phone closes the list of apps for its own question.
  const requestPermission = () => void requestWriteExternalStoragePermission();
  share.open({ title, message, subject: 'Subject' }).then(requestPermission, requestPermission);
  cacheImage().catch(() => {});
}
