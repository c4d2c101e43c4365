/*
 * Shows the user's leagues of one match as a list, with the match result above and banners and
 * leaderboards below. The leagues come from the store under the match's id, where refresh and
 * usePollRanks have them renewed, while the leaderboard ranks are kept in local state and handed
 * to MatchExtras. Undefined leagues mean still loading and give the skeleton; an empty list means
 * none joined and gives NoLeagues. Hooks must stay above that early return, so that their order is
 * the same in each render.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hasBegun } from '../../../core/matches/matchPhase';
import { eventPrefix } from '../../../core/matches/sports';
import type { JoinedLeague } from '../../../core/records/league';
import type { RootState } from '../../../core/store';
import { Badge } from '../../../ui/Badge';
import { useLoad } from '../../../ui/hooks/useLoad';
import { List } from '../../../ui/layout/List';
import { Scroll } from '../../../ui/layout/Scroll';
import { TextView } from '../../../ui/TextView';
import { getMatchRefusal } from '../../leagues/leaguescomponent/gates/joinRefusals';
import type { JoinedLeaguesProps } from '../../leagues/leaguescomponent/scenes/sceneProps';
import { readRanks, type BoardRank } from '../banners/rankCards';
import { JoinedLeagueCard } from './JoinedLeagueCard';
import { JoinedLeaguesSkeleton } from './JoinedLeaguesSkeleton';
import { MatchExtras } from './MatchExtras';
import { MatchResult } from './MatchResult';
import { NoLeagues } from './NoLeagues';
import { prepareWinningsPicture } from './shareWinnings';
import { usePollRanks } from './usePollRanks';

export function JoinedLeagues(props: JoinedLeaguesProps) {
  // What remains in match is passed on whole to MatchExtras, so a prop taken out here no longer
  // reaches it.
  const { inReview, code, onTabChange, showPickSquadModal, showTossData, ...match } = props;
  const { matchId, sportId, matchStatus, actions, navigation } = match;
  const leagues = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.joinedLeaguesByMatchId[matchId],
  );
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const [ranks, setRanks] = useState<BoardRank[]>();
  const [reload, setReload] = useState(false);
  const frame = useRef<View>(null);
  const list = useRef<FlashListRef<JoinedLeague>>(null);
  // Just an explicit false counts as unverified; undefined does not. The stored in_review takes
  // precedence over the prop, which may be older than the last poll.
  const isInReview = useSelector(({ leaguesReducer }: RootState) => {
    const { is_points_verified, in_review } = leaguesReducer.matchData[matchId] ?? {};
    return matchStatus === 'completed' && is_points_verified === false && !!(in_review ?? inReview);
  });
  usePollRanks(matchId, !!leagues, actions);

  // Prepares the picture ahead of sharing. A failure is ignored here, since it must not disturb
  // the list.
  useEffect(() => {
    prepareWinningsPicture().catch(() => {});
  }, []);
  // A user who has joined a league of the match has already used the friend's code.
  const isCodeTooLate = !!code && hasBegun(matchStatus) && leagues?.length === 0;
  // An effect event reads the current status and actions without being a dependency. The effect
  // below therefore runs when isCodeTooLate changes, not on each new status, and the message is
  // not repeated.
  const showRefusal = useEffectEvent(() => {
    const refusal = getMatchRefusal(matchStatus);
    if (refusal) actions.showErrorMessage(refusal);
  });
  useEffect(() => {
    if (isCodeTooLate) showRefusal();
  }, [isCodeTooLate]);
  // Asks for the ranks of a completed match, and again when its review ends, because the points
  // may have changed by then.
  useLoad(() => actions.leaderBoardCardRank(matchId, (response) => setRanks(readRanks(response))), {
    enabled: matchStatus === 'completed',
    deps: [matchId, isInReview],
    refetchOnFocus: false,
  });

  // The reload flag is flipped, not set, because its change is the signal for the clubs; its value
  // means nothing. The returned promise lets the list know when the leagues have been requested.
  const refresh = () => {
    showTossData();
    setReload(!reload);
    return actions.joinedLeaguesByMatchId(matchId);
  };
  if (!leagues || leagues.length === 0) {
    return (
      <Scroll onRefresh={refresh} contentContainerStyle={styles.full}>
        {leagues ? (
          <NoLeagues
            {...{ matchId, matchStatus, navigation, actions, onTabChange, showPickSquadModal }}
          />
        ) : (
          <JoinedLeaguesSkeleton />
        )}
      </Scroll>
    );
  }

  // Both positions are measured in the window, so their difference is the section's place within
  // the visible frame. Adding the current scroll offset turns it into a position in the content:
  // scrolled by 300, with the section at 500 and the frame at 100, the target is 700.
  const scrollToPart = (section: View) =>
    section.measureInWindow((_left, top) =>
      frame.current?.measureInWindow((_edge, frameTop) => {
        const offset = (list.current?.getAbsoluteLastScrollOffset() ?? 0) + top - frameTop;
        list.current?.scrollToOffset({ offset, animated: true });
      }),
    );
  // collapsable is off because Android may otherwise flatten the plain wrapper out of the native
  // tree, leaving nothing for scrollToPart to measure.
  return (
    <View ref={frame} collapsable={false} style={styles.frame}>
      <List
        ref={list}
        data={leagues}
        keyExtractor={({ id }, index) => String(id ?? index)}
        renderItem={({ item: league }) => (
          <JoinedLeagueCard
            key={league.id}
            type="joined"
            sportName={eventPrefix(sportId)}
            isFinal={matchStatus === 'completed' && !isInReview}
            {...{ league, matchId, matchStatus, userId, actions, navigation }}
          />
        )}
        onRefresh={refresh}
        ListHeaderComponent={
          <>
            <MatchResult {...{ matchId, matchStatus, leagues, isInReview }} />
            <View style={styles.title}>
              <TextView h2 accessibilityRole="header">
                Joined leagues
              </TextView>
              <Badge danger count={leagues.length} />
            </View>
          </>
        }
        ListFooterComponent={
          <MatchExtras {...match} {...{ ranks, isInReview, reload, scrollNow: scrollToPart }} />
        }
        contentContainerStyle={styles.list}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  full: { flexGrow: 1 },
  frame: { flex: 1 },
  list: { paddingHorizontal: 16 },
  title: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
});
