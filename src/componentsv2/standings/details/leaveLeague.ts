import type { Actions } from '../../../api';
import { leaguesParams } from '../../../core/leagues/leaguesParams';
import { sameId, type Id } from '../../../core/records/id';
import { getAsyncStorageItem, storeData } from '../../../core/storage/storage';
import { store } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';

const KEY = 'feedbackModalAsyncStorage';

/** Asks only once for each match. */
async function askWinnerForFeedback(
  matchId: Id,
  { setShowFeedbackModalize }: LeaveOptions['actions'],
) {
  const { leaguesReducer, userReducer } = store.getState();
  const winner = leaguesReducer.megaLeagueWinner[matchId];
  if (!winner || !sameId(winner.user_id, userReducer.userData.id)) return;
  const askedMatches = (await getAsyncStorageItem<Record<string, boolean>>(KEY)) ?? {};
  if (askedMatches[matchId]) return;
  await storeData(KEY, JSON.stringify({ ...askedMatches, [matchId]: true }));
  setShowFeedbackModalize(true);
}

interface LeaveOptions {
  matchId: Id;
  /** True after the user has sent invitations. The match then opens with the user's leagues. */
  hasInvited?: boolean;
  actions: Pick<Actions, 'setShowFeedbackModalize' | 'showGiphyModal'>;
  navigation: Pick<Navigation, 'leaveFor' | 'goBack'>;
}

/** Returns to the match, from whichever screen the league was opened. */
export function leaveLeague({ matchId, hasInvited, actions, navigation }: LeaveOptions): void {
  actions.showGiphyModal('', '', '', []);
  void askWinnerForFeedback(matchId, actions);
  const match = store.getState().leaguesReducer.matchData[matchId];
  if (!match) return navigation.goBack();
  navigation.leaveFor('Leagues', {
    ...leaguesParams({ ...match, id: match.id ?? matchId }),
    ...(hasInvited ? { invitedByMe: true } : { fromLeagueDetails: true }),
  });
}
