import { currentSession } from './http/client';

type Load = () => Promise<unknown>;

const coming = new Map<Load, { session: number; end: Promise<unknown> }>();

/**
 * Calls a creator unless its last answer is still on its way. The app's start and its first screen need
 * the same things, and neither knows of the other:
 *
 *     void loadUnlessPending(actions.getProfile);
 */
export async function loadUnlessPending(load: Load): Promise<void> {
  const session = currentSession();
  const last = coming.get(load);
  if (last?.session === session) {
    await last.end;
    return;
  }
  const own = { session, end: load() };
  coming.set(load, own);
  await own.end;
  if (coming.get(load) === own) coming.delete(load);
}
