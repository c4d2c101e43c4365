import type { PickSquadParams } from '../../componentsv2/squad/rules/pickSquadParams';
import type { SuperSubParams } from '../../componentsv2/squad/saving/superSubParams';
import type { Transaction } from '../../core/records/wallet';
import type { UpdateNotice } from '../../core/versionFile';
import type { AuthRouteName, SwitchRoute, TabName, TabRouteName } from './routes';

/**
 * What the screen of each route reads of its params, in the order of the alphabet. A screen brings its
 * own lines; a route that has none here takes whatever it is given.
 */
export interface Routes {
  AddMoney: { deposit_amount: number };
  AppUpdate: UpdateNotice;
  CricketSuperSub: SuperSubParams;
  ForgotPassword: {
    /** The code that has just been checked. */
    otp: string;
  };
  LeaguePdf: {
    pdf_link: string;
    title: string;
  };
  Otp: {
    /** "forgotPassword": the code is for a new password and signs nobody in. */
    from: string;
  };
  Permission: { mobile_number: string };
  PickSquad: PickSquadParams;
  SuperSub: SuperSubParams;
  TransactionDetails: {
    transaction: Transaction;
    /** What the wallet held after it. */
    balance: number;
    /** The withdrawal has just been asked for. */
    fromWithdraw: boolean;
  };
  UpcomingMatches: {
    /** "cricket", "football" or "kabaddi". */
    sport_type: string;
    /** Popular matches alone, where there are any. */
    is_ipl: boolean;
  };
}

export type RouteName = SwitchRoute | AuthRouteName | TabName | TabRouteName;

/** Params whose names and types nobody vouches for. */
export type RouteParams = Record<string, unknown>;

export type ParamsOf<Name extends RouteName> = Name extends keyof Routes
  ? Routes[Name]
  : RouteParams;

/** Read by the navigator itself, whatever the route. */
type Motion = { transition?: 'default' | 'bottomTransition' };

/** What a route is opened with. An open one keeps the params that are left out, so none is required. */
export type Given<Name extends RouteName> = Partial<ParamsOf<Name>> & Motion;
