import { type FunctionComponent, memo, useEffect } from 'react';
import { shallowEqual, useSelector } from 'react-redux';

import { type Actions, actions } from '../api';
import type { Id } from '../core/records/id';
import type { RootState } from '../core/store';
import { joinLeagueChat } from './joinLeagueChat';
import type { Navigation, RouteParams } from './NavigationService';

const authSlices = ({ userReducer, commonReducer }: RootState) => ({
  userReducer,
  commonReducer,
  theme: commonReducer.theme,
});

const matchListSlices = ({ userReducer, commonReducer, matchReducer }: RootState) => ({
  userReducer,
  commonReducer,
  matchReducer,
});

const surveySlices = (state: RootState) => ({
  ...matchListSlices(state),
  theme: state.commonReducer.theme,
});

const profileSlices = (state: RootState) => ({
  ...matchListSlices(state),
  socialReducer: state.socialReducer,
});

const appSlices = (state: RootState) => ({
  ...profileSlices(state),
  theme: state.commonReducer.theme,
});

const leagueSlices = (state: RootState) => ({
  ...appSlices(state),
  leaguesReducer: state.leaguesReducer,
});

/** What every screen gets, wrapped or not. */
export interface BareScreenProps<Params = RouteParams> {
  navigation: Navigation<Params>;
}

type ConnectedProps<Slices, Params> = Slices & BareScreenProps<Params> & { actions: Actions };

export type AuthScreenProps<P = RouteParams> = ConnectedProps<ReturnType<typeof authSlices>, P>;
export type MatchListScreenProps<P = RouteParams> = ConnectedProps<
  ReturnType<typeof matchListSlices>,
  P
>;
export type SurveyScreenProps<P = RouteParams> = ConnectedProps<ReturnType<typeof surveySlices>, P>;
export type ProfileScreenProps<P = RouteParams> = ConnectedProps<
  ReturnType<typeof profileSlices>,
  P
>;
export type AppScreenProps<P = RouteParams> = ConnectedProps<ReturnType<typeof appSlices>, P>;
export type LeagueScreenProps<P = RouteParams> = ConnectedProps<ReturnType<typeof leagueSlices>, P>;
export type SocialScreenProps<P = RouteParams> = LeagueScreenProps<P>;

/** A screen as the navigator draws it. Whatever its params are, it reads them as optional. */
export type ScreenComponent = FunctionComponent<BareScreenProps<never>>;

/**
 * Hands a screen whole slices of the store under their reducers' names, and every action creator as
 * `actions`.
 */
function connect<Slices extends object>(select: (state: RootState) => Slices) {
  return (Screen: FunctionComponent<ConnectedProps<Slices, never>>): ScreenComponent => {
    // With a comparison of its own, since React lets the effect events of a component that is merely
    // put into memo() see old values.
    const MemoizedScreen: FunctionComponent<ConnectedProps<Slices, never>> = memo(
      Screen,
      shallowEqual,
    );

    return function ConnectedScreen(props) {
      const slices = useSelector(select, shallowEqual);
      return <MemoizedScreen {...slices} {...props} actions={actions} />;
    };
  };
}

export const withAuthScreen = connect(authSlices);
export const withMatchListScreen = connect(matchListSlices);
export const withSurveyScreen = connect(surveySlices);
export const withProfileScreen = connect(profileSlices);
export const withAppScreen = connect(appSlices);
export const withLeagueScreen = connect(leagueSlices);
export const withSocialScreen = withLeagueScreen;

/** Also makes the user a member of the league's chat room, without keeping the screen waiting. */
export const withLeagueChatScreen = (
  Screen: FunctionComponent<LeagueScreenProps<never>>,
): ScreenComponent =>
  withLeagueScreen(function WithLeagueChat(props) {
    const { navigation, userReducer, leaguesReducer } = props;
    useEffect(() => {
      const leagueId = navigation.getParam<Id | undefined>('leagueId');
      const matchId = navigation.getParam<Id | undefined>('matchId') ?? leaguesReducer.matchId;
      const userId = userReducer.userData.id;
      if (userId && matchId && leagueId) void joinLeagueChat(userId, matchId, leagueId);
      // Once, for the league that the screen was opened with.
      // oxlint-disable-next-line react/exhaustive-deps
    }, []);
    return <Screen {...props} />;
  });
