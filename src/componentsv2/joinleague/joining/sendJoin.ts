import type { Actions } from '../../../api';
import {
  enteringLeague,
  notifyScreens,
  oneAtATime,
  redeemingPromoCode,
} from '../../../api/payments/moneyOperations';
import { entryFeeSplit, type EntryFeeSplit } from '../../../core/leagues/entryFeeSplit';
import { sameId, type Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { PromoCodeEntry } from '../../../core/records/offers';
import { store, type Thunk } from '../../../core/store';
import { closeTour } from '../tour/joinTour';
import { reportJoin } from './reportJoin';

interface Join {
  league: League;
  leagueId: Id;
  matchId: Id;
  sportId?: Id;
  squads: readonly Id[];
  promoCode: PromoCodeEntry;
  fee: EntryFeeSplit['entryFeeAfterDiscount'];
  actions: Actions;
}

/** In ms. The server needs a moment to add the joined league to its lists. */
const REFRESH_DELAY = 300;

const leagueFullMessage = {
  title: 'Join League Failed',
  description: 'This league is full now. No money was deducted.',
};

const enterWithPromoCode = oneAtATime(
  (_codeId: Id, enter: () => Promise<void>): Thunk<Promise<void>> =>
    () =>
      enter(),
  redeemingPromoCode,
);

/** Joins the league. What follows the response also happens if the user has left the screen. */
export function sendJoin(join: Join): void {
  const { league, leagueId, matchId, squads, promoCode, fee, actions } = join;
  const { id: codeId } = promoCode;
  const operation = enteringLeague(leagueId);
  const { id: userId } = store.getState().userReducer.userData;

  const handleJoined = () => {
    notifyScreens(operation, { type: 'joined', squads });
    const isCheaper = fee !== entryFeeSplit(league, squads.length).entryFeeAfterDiscount;
    if (codeId !== undefined && isCheaper) actions.countPromoCodeUse(codeId);
    closeTour();
    setTimeout(() => reloadLeagues(join), REFRESH_DELAY);
    reportJoin({ ...join, userId });
    checkFeedbackRequired(actions);
  };
  const handleClosed = () => notifyScreens(operation, { type: 'closed' });
  const handleFull = () => {
    if (!notifyScreens(operation, { type: 'full', squads }))
      actions.showErrorMessage(leagueFullMessage);
  };

  const body = {
    match_id: matchId,
    squad_id: [...squads],
    league_id: leagueId,
    ...(codeId !== undefined && { promo_code_id: codeId }),
  };
  const send = () =>
    actions.joinLeagueMultipleSquad(body, handleJoined, handleClosed, handleFull, {
      fee,
      promoCode,
    });
  actions.hideErrorMessage();
  void (codeId === undefined ? send() : store.dispatch(enterWithPromoCode(codeId, send)));
  actions.toggleFeedbackModel('JoinLeague');
}

function reloadLeagues({ leagueId, matchId, actions }: Join): void {
  void actions.leaguesByMatchId(matchId);
  void actions.getInvitedLeagues(matchId);
  void actions.getJoinLeagueDetails(leagueId, undefined, true);
  void actions.getPromocodeForLeagues();
}

/** A survey that was already loaded has been shown at the start of the join. */
function checkFeedbackRequired(actions: Actions): void {
  const { commonReducer, userReducer } = store.getState();
  const { id } = userReducer.userData;
  const survey = commonReducer.feedbackSurvey.JoinLeague;
  if (id === undefined || (survey?.feedback_required && sameId(survey.user_id, id))) return;
  void actions.getFeedbackRequired(id, 'JoinLeague');
}
