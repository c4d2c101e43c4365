import type { FunctionComponent } from 'react';

import { Base } from '../../componentsv2/auth/Base';
import { AuthLoading } from '../AuthLoading';
import type { AuthScreenProps, BareScreenProps } from '../wrappers';
import type * as chatWrappers from '../chatWrappers';
import type * as plainWrappers from '../wrappers';
import type { AuthRouteName, TabRouteName, Wrapper, tabRoutes } from './routes';

type Wrappers = typeof plainWrappers & typeof chatWrappers;

type Wrapped<Name extends Wrapper> = Name extends keyof Wrappers
  ? Parameters<Wrappers[Name]>[0]
  : FunctionComponent<BareScreenProps<never>>;

type Load<Screen> = () => Promise<Screen>;

type Screens = {
  AuthLoading?: Load<Wrapped<'withAppScreen'>>;
} & {
  [Name in AuthRouteName]?: Load<FunctionComponent<AuthScreenProps<never>>>;
} & {
  [Name in Exclude<TabRouteName, AuthRouteName>]?: Load<
    Wrapped<(typeof tabRoutes)[Name]['wrapper']>
  >;
};

/**
 * Where each route's screen stands, loaded when the route is first opened:
 *   Leagues: () => import('../../componentsv2/leagues/Leagues').then((file) => file.Leagues),
 * A route without a screen shows a plain page with its name.
 */
export const screens: Screens = {
  AuthLoading: async () => AuthLoading,
  AppUpdate: () => import('../AppUpdate').then((file) => file.AppUpdate),
  Base: async () => Base,
  EnterMobile: () => import('../../componentsv2/auth/EnterMobile').then((file) => file.EnterMobile),
  Otp: () => import('../../componentsv2/auth/Otp').then((file) => file.Otp),
  LoginWithOtp: () =>
    import('../../componentsv2/auth/LoginWithOtp').then((file) => file.LoginWithOtp),
  LoginWithPassword: () =>
    import('../../componentsv2/auth/LoginWithPassword').then((file) => file.LoginWithPassword),
  ForgotPassword: () =>
    import('../../componentsv2/auth/ForgotPassword').then((file) => file.ForgotPassword),
  Permission: () => import('../updates/Permission').then((file) => file.Permission),
  TeamName: () => import('../../componentsv2/auth/TeamName').then((file) => file.TeamName),
  ReferralCode: () =>
    import('../../componentsv2/auth/ReferralCode').then((file) => file.ReferralCode),
  SelectState: () => import('../../componentsv2/auth/SelectState').then((file) => file.SelectState),
  UploadProfile: () =>
    import('../../componentsv2/auth/UploadProfile').then((file) => file.UploadProfile),
  CreatePassword: () =>
    import('../../componentsv2/auth/CreatePassword').then((file) => file.CreatePassword),
  TellUs: () => import('../../componentsv2/auth/TellUs').then((file) => file.TellUs),
};
