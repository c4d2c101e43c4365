import type { Task } from '../core/store';
import { endEntry, findEntry, type OpenEntry, openEntries } from './entries';
import { task } from './http/request';
import { leaguesByMatchId } from './leagues';
import { endOf } from './lostAnswers';
import { creatingLeague, entering, oneAtATime, tell } from './money';
import { renewWallet } from './renewWallet';
import { SEE_MY_LEAGUES, showCreated, showJoined } from './showEntry';
import { successToast } from './toast';

const resume = oneAtATime(
  (entry: OpenEntry): Task<Promise<void>> =>
    task(async (dispatch) => {
      const { id, matchId, since, into } = entry;
      const league = await endOf(() => findEntry(entry), since);
      await endEntry(entry, league ?? undefined);
      if (!league) return;

      void dispatch(leaguesByMatchId(matchId));
      renewWallet();
      if (into) {
        tell(entering(into.leagueId), { type: 'joined', squads: into.squads });
        showJoined(dispatch, league);
        return;
      }
      const created = creatingLeague(matchId);
      if (id === created.name) {
        const navigate = (...way: NonNullable<(typeof created)['end']>) => tell(created, way);
        showCreated(dispatch, league, { match_id: matchId }, { navigate });
      } else dispatch(successToast('League Joined Successfully', SEE_MY_LEAGUES));
    }),
  ({ id }) => ({ name: id }),
);

/** Takes up what was being paid for when the app ended, or its user signed out. */
export const resumeEntries = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const entries = await openEntries.all();
    await Promise.all(entries.map((entry) => dispatch(resume(entry))));
  });
