import { readStoredUser } from '../../api/session/sessionStart';
import { callAllEvents } from '../../core/analytics';

/** Logs an event before the sign-in, with the id of the last user if there was one. */
export async function logForStoredUser(event: string): Promise<void> {
  const { user_id, id } = await readStoredUser();
  callAllEvents(event, user_id || id);
}
