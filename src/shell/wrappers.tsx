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

/** The props of every screen, with or without a wrapper. */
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

/** `never` accepts screens with any params. */
export type ScreenComponent = FunctionComponent<BareScreenProps<never>>;

/**
 * Passes slices of the Redux store to a screen, named after their reducers, and all action creators
 * as `actions`.
 */
function connect<Slices extends object>(select: (state: RootState) => Slices) {
  return (Screen: FunctionComponent<ConnectedProps<Slices, never>>): ScreenComponent => {
    // Needs the comparison: with plain `memo()`, the screen's effect events would see old props.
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

/** Also adds the user to the league's chat room, in the background. */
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
      // Runs once, for the league that the screen was opened with.
      // oxlint-disable-next-line react/exhaustive-deps
    }, []);
    return <Screen {...props} />;
  });
