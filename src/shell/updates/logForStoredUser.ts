import { readStoredUser } from '../../api/sessionStart';
import { callAllEvents } from '../../core/analytics';

/** Counts what happens before anybody need be signed in, for the user of last time if there was one. */
export async function logForStoredUser(event: string): Promise<void> {
  const { user_id, id } = await readStoredUser();
  callAllEvents(event, user_id || id);
}
