import type { Task } from '../core/store';
import { endEntry, findEntry, type OpenEntry, openEntries } from './entries';
import { task } from './http/request';
import { leaguesByMatchId } from './leagues';
import { LONGEST, pauseUntilConnected } from './lostAnswers';
import { creatingLeague, entering, oneAtATime, tell } from './money';
import { SEE_MY_LEAGUES, showCreated, showJoined } from './showEntry';
import { successToast } from './toast';
import { getWallet } from './wallet';

/** Between the looks, while the server may still be at work: a screen may wait for the end. */
const PAUSE = 3000;

/** Where nobody can tell for so long, nobody ever will. */
const DAY = 24 * 60 * 60_000;

/** Looks until it can be told what has become of an entry. Nobody waits for one that came to nothing. */
const resume = oneAtATime(
  (entry: OpenEntry): Task<Promise<void>> =>
    task(async (dispatch) => {
      const { id, matchId, since, into } = entry;
      // The phone's clock may be set while this lasts.
      const sentAt = performance.now() - (Date.now() - since);
      let league = await findEntry(entry);
      while (!league && performance.now() - sentAt < (league === null ? LONGEST : DAY)) {
        await pauseUntilConnected(league === null ? PAUSE : undefined);
        league = await findEntry(entry);
      }
      await endEntry(entry, league ?? undefined);
      if (!league) return;

      void dispatch(leaguesByMatchId(matchId));
      if (into) {
        tell(entering(into.leagueId), { type: 'joined', squads: into.squads });
        showJoined(dispatch, league);
        return;
      }
      void dispatch(getWallet());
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
