import { actions } from '../../../api';
import { startClubTalk } from '../../../api/clubTalk';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { Club } from '../../../core/records/social';
import { device } from '../../../platform/device';
import { permissions } from '../../../platform/permissions';
import { PermissionSetting } from '../../../ui/permissions/PermissionSetting';

/** Starts or joins the club's talk, after asking for the microphone permission. */
export async function startTalk(club: Club & { id: Id }, userId: Id): Promise<void> {
  callAllEvents('start_clubtalk', userId);
  if (device.os !== 'android') return;
  if ((await permissions.request('RECORD_AUDIO')) !== 'granted') {
    await PermissionSetting('RECORD_AUDIO');
    const refusal = {
      title: 'Audio permission denied',
      description: 'Please enable and try again',
    };
    actions.errorAgora(refusal, 'Error');
    return;
  }
  await startClubTalk({ id: club.id, name: club.club_name, picture: club.dp });
}
