import { bindActionCreators } from 'redux';

import { store } from '../core/store';
import type { Bound } from './bound';
import * as chatRelay from './chatRelay';
import * as clubs from './clubs';
import * as common from './common';
import * as engagement from './engagement';
import * as kyc from './kyc';
import * as leagues from './leagues';
import { onServiceMaintanenceCheck } from './maintenance';
import * as matchLists from './matchLists';
import * as offers from './offers';
import * as olderLeagues from './olderLeagues';
import * as profile from './profile';
import * as promoCodes from './promoCodes';
import * as rivals from './rivals';
import * as session from './session';
import * as signIn from './signIn';
import * as squads from './squads';
import * as wallet from './wallet';

/** Every action creator of the screens, under one roof. */
export const ActionCreators = {
  ...signIn,
  ...session,
  ...profile,
  ...wallet,
  ...kyc,
  ...offers,
  ...matchLists,
  ...olderLeagues,
  onServiceMaintanenceCheck,
  ...common,
  ...rivals,
  ...clubs,
  ...chatRelay,
  ...engagement,
  ...squads,
  ...promoCodes,
  ...leagues,
};

export type Actions = Bound<typeof ActionCreators>;

/** The creators as screens call them: with the same arguments, dispatched on the store. */
export const actions = bindActionCreators(ActionCreators, store.dispatch) as unknown as Actions;
