import type { Task } from '../core/store';
import {
  endEntry,
  findEntry,
  followEntry,
  type OpenEntry,
  openEntries,
  tellEntered,
} from './entries';
import { task } from './http/request';
import { endOf, sayingSo } from './lostResponses';
import { creatingLeague, oneAtATime, tell } from './money';
import { SEE_MY_LEAGUES, showCreated } from './showEntry';
import { successToast } from './toast';
import { turnToTell } from './turnToTell';

const resume = oneAtATime(
  (entry: OpenEntry): Task<Promise<void>> =>
    task(async (dispatch) => {
      const { id, matchId, since, into } = entry;
      // Squads that are not in the league can be sent again at once.
      const league = await sayingSo(endOf(() => findEntry(entry), since, into && 0));
      if (!league && into) {
        void dispatch(followEntry(entry));
        return;
      }
      await endEntry(entry, league ?? undefined);
      if (!league) return;

      tellEntered(dispatch, entry, league);
      if (into) return;
      const created = creatingLeague(matchId);
      if (id === created.name) {
        const navigate = (...way: NonNullable<(typeof created)['end']>) => tell(created, way);
        showCreated(dispatch, league, { match_id: matchId }, { navigate });
      } else {
        await turnToTell();
        dispatch(successToast('League Joined Successfully', SEE_MY_LEAGUES));
      }
    }),
  ({ id }) => ({ name: id }),
);

/** Takes up what was being paid for when the app ended, or its user signed out. */
export const resumeEntries = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const entries = await openEntries.all();
    await Promise.all(entries.map((entry) => dispatch(resume(entry))));
  });
