import { bindActionCreators } from 'redux';

import { store } from '../core/store';
import type { BoundActionCreators } from './boundActionCreators';
import * as chats from './chats';
import * as clubs from './clubs';
import * as common from './common';
import * as hints from './hints';
import { onServiceMaintanenceCheck } from './hostedFiles/maintenance';
import * as joinLeague from './joinLeague';
import * as kyc from './kyc';
import * as leaderboards from './leaderboards';
import * as leagues from './leagues';
import * as luckyCards from './luckyCards';
import * as matches from './matches';
import * as missions from './missions';
import * as offers from './offers';
import * as older from './older';
import * as passwords from './passwords';
import * as payouts from './payouts';
import * as playerStatistics from './playerStatistics';
import * as profile from './profile';
import * as promoCodes from './promoCodes';
import * as restrictedStates from './restrictedStates';
import * as rewardStore from './rewardStore';
import * as rivals from './rivals';
import * as session from './session/session';
import * as sharing from './sharing';
import * as signIn from './signIn';
import * as squads from './squads';
import * as teamVotes from './teamVotes';
import * as unreadArticles from './unreadArticles';
import * as wallet from './wallet';

export const ActionCreators = {
  ...signIn,
  ...passwords,
  ...session,
  ...profile,
  ...wallet,
  ...payouts,
  ...kyc,
  ...offers,
  ...luckyCards,
  ...leaderboards,
  ...restrictedStates,
  ...matches,
  ...older,
  onServiceMaintanenceCheck,
  ...common,
  ...rivals,
  ...clubs,
  ...chats,
  ...missions,
  ...rewardStore,
  ...sharing,
  ...hints,
  ...squads,
  ...joinLeague,
  ...promoCodes,
  ...leagues,
  ...playerStatistics,
  ...teamVotes,
  ...unreadArticles,
};

/**
 * The action creators that screens may call. The older ones charge entry fees without checking the
 * shown price.
 */
export type Actions = BoundActionCreators<Omit<typeof ActionCreators, keyof typeof older>>;

/** The action creators, bound to the Redux store. */
export const actions = bindActionCreators(ActionCreators, store.dispatch) as unknown as Actions;
