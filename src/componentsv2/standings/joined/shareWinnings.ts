import { callAllEvents } from '../../../core/analytics';
import { fillShareText } from '../../../core/format/fillShareText';
import type { Id } from '../../../core/records/id';
import { store } from '../../../core/store';
import { files } from '../../../platform/files';
import { permissions } from '../../../platform/permissions';
import { share } from '../../../platform/share';
import { requestWriteExternalStoragePermission } from '../../../ui/permissions/requestWriteExternalStoragePermission';

const getShareTemplate = () => store.getState().userReducer.userData.share_template?.league_winning;

/** Saves the image for winners on the phone, unless it is there already. */
async function cacheImage(): Promise<void> {
  const { image_url: url } = getShareTemplate() ?? {};
  if (url) await files.cachePicture(url, `memes${url.split('/').pop()}`);
}

/** Saves the image in advance if the storage permission is already granted. */
export async function prepareWinningsPicture(): Promise<void> {
  if (await permissions.check('WRITE_EXTERNAL_STORAGE')) await cacheImage();
}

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
  // Not earlier, since Android closes the share dialog to show a permission dialog.
  const requestPermission = () => void requestWriteExternalStoragePermission();
  share.open({ title, message, subject: 'Subject' }).then(requestPermission, requestPermission);
  cacheImage().catch(() => {});
}
