import { currentSession } from './client';

type Load = () => Promise<unknown>;

const pendingLoads = new Map<Load, { session: number; end: Promise<unknown> }>();

/**
 * Calls an action creator unless its last call is still running. The app's start and its first
 * screen need the same data, and do not know about each other:
 *
 *     void loadUnlessPending(actions.getProfile);
 */
export async function loadUnlessPending(load: Load): Promise<void> {
  const session = currentSession();
  const last = pendingLoads.get(load);
  if (last?.session === session) {
    await last.end;
    return;
  }
  const current = { session, end: load() };
  pendingLoads.set(load, current);
  await current.end;
  if (pendingLoads.get(load) === current) pendingLoads.delete(load);
}
