/*
 * Shows the user's squads in a match or in one league, and offers free slots and a footer button
 * while more can be picked before the start. The squads come from the props or else from the
 * store: undefined shows a loader, an empty list the empty state, anything else the cards.
 * Picking, copying and editing all lead to the `PickSquad` route. Requests are left to
 * `useLoadSquadPlayers` and the pull-to-refresh.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { eventPrefix } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type { MatchStatus } from '../../../core/records/match';
import type { Squad } from '../../../core/records/squad';
import type { RootState } from '../../../core/store';
import { plus } from '../../../imagesv2/squad/plus';
import type { Navigation } from '../../../shell/NavigationService';
import { Badge } from '../../../ui/Badge';
import { Button } from '../../../ui/Button';
import { EmptyState } from '../../../ui/EmptyState';
import { useLineupWarnings } from '../../../ui/hooks/useLineupWarnings';
import { Icon } from '../../../ui/Icon';
import { FloatingFooter } from '../../../ui/layout/FloatingFooter';
import { Scroll } from '../../../ui/layout/Scroll';
import { Loader } from '../../../ui/Loader';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { getPickSquadParams, type SquadListType } from '../rules/pickSquadParams';
import { FreeSquadSlot } from './FreeSquadSlot';
import { type CloneEditSquad, SquadCard } from './SquadCard';
import { useLoadSquadPlayers } from './useLoadSquadPlayers';

export interface MySquadsListProps {
  matchId: Id;
  sportId: Id;
  matchStatus?: MatchStatus;
  /** "details" shows the squads in one league, and has no free slots. */
  type: SquadListType;
  /** The squads in the league. Default: all of the user's squads in the match. */
  mySquads?: readonly Squad[];
  /**
   * Needed by the hook to reload the league's squads on focus, and by the cards to switch a squad.
   */
  leagueId?: Id;
  /** Refreshes the hint about the toss. Called on pull-to-refresh. */
  showTossData?: () => void;
  actions: Actions;
  navigation: Navigation;
}

export function MySquadsList(props: MySquadsListProps) {
  const { matchId, sportId, matchStatus, type, leagueId, actions, navigation } = props;
  // The selector builds a new object on each run, so without `shallowEqual` each store change
  // would cause a render. If the match is not in the store, its status and type are undefined and
  // the sport comes from the props.
  const match = useSelector(({ leaguesReducer }: RootState) => {
    const record = leaguesReducer.matchData[matchId] ?? {};
    const { match_status, match_type } = record;
    return { match_status, match_type, sportId: record.sportId ?? sportId };
  }, shallowEqual);
  const saved = useSelector((state: RootState) => state.leaguesReducer.squadsByMatchId[matchId]);
  const maxAllowedSquads = useSelector((state: RootState) => state.leaguesReducer.maxAllowedSquads);
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  // Stays undefined until the squads are loaded. Defaulting to an empty array would show the empty
  // state instead of the loader.
  const mySquads = props.mySquads ?? saved?.squads;
  const getWarning = useLineupWarnings(matchId);
  // An empty array is truthy, so `hasSquads` is also true for a user who has loaded but owns no
  // squads.
  useLoadSquadPlayers({ matchId, match, leagueId, hasSquads: !!mySquads, actions, navigation });

  // Has to stay stable between renders, or the memoised cards would all render again.
  const handleCloneEditSquad: CloneEditSquad = useCallback(
    (squad, isEdit, from) =>
      navigation.navigate(
        'PickSquad',
        getPickSquadParams(squad, { matchId, sportId: match.sportId, isEdit, type: from }),
      ),
    [navigation, matchId, match.sportId],
  );
  // The empty state calls this directly and so sends no analytics event, unlike the slots and the
  // footer.
  const pickSquad = useCallback(
    () => navigation.navigate('PickSquad', { matchId, sportId }),
    [navigation, matchId, sportId],
  );
  const pickNextSquad = useCallback(() => {
    callAllEvents(`${eventPrefix(sportId)}_mysqds_pckursqd`, userId);
    pickSquad();
  }, [sportId, userId, pickSquad]);

  // The early returns have to stay below the hooks, because React requires the same hooks in the
  // same order on each render.
  if (!mySquads) return <Loader description="Loading Squads" contentName="Your squads" />;
  const isUpcoming = matchStatus === 'upcoming';
  if (mySquads.length === 0) return <NoSquads pickSquad={isUpcoming ? pickSquad : undefined} />;

  // Does not wait for the request; new squads arrive through the store.
  const refresh = () => {
    void actions.mySquadsByMatchId(matchId);
    props.showTossData?.();
  };
  // With a limit of 5 and 3 squads, 2 slots follow, numbered 3 + 0 + 1 = 4 and 3 + 1 + 1 = 5. At
  // zero or below, both the slots and the footer disappear, along with the padding for it.
  const freeSlots = isUpcoming && type === 'upcoming' ? maxAllowedSquads - mySquads.length : 0;
  return (
    <View style={styles.page}>
      <Scroll onRefresh={refresh} contentContainerStyle={freeSlots > 0 && styles.aboveButton}>
        <View style={styles.title}>
          <TextView h2 accessibilityRole="header">
            {type === 'details' ? 'My Squads in this league' : 'My Squads'}
          </TextView>
          {type === 'upcoming' && <Badge danger count={mySquads.length} />}
          {type === 'upcoming' && isUpcoming && (
            <TextView body opacity={0.6} style={[tabular, styles.limit]}>
              {` /${maxAllowedSquads}`}
            </TextView>
          )}
        </View>
        <View style={styles.squads}>
          {mySquads.map((squad) => (
            <SquadCard
              key={squad.id}
              squadList={squad}
              joinedSquads={mySquads}
              cloneEditSquad={handleCloneEditSquad}
              {...{
                getWarning,
                matchId,
                sportId,
                matchStatus,
                type,
                leagueId,
                maxAllowedSquads,
                userId,
              }}
              navigation={navigation}
            />
          ))}
          {Array.from({ length: Math.max(0, freeSlots) }, (_, index) => (
            <FreeSquadSlot
              key={index}
              number={mySquads.length + index + 1}
              onPress={pickNextSquad}
            />
          ))}
        </View>
      </Scroll>
      {freeSlots > 0 && (
        <FloatingFooter>
          <PickButton onPress={pickNextSquad}>Pick New Squad</PickButton>
        </FloatingFooter>
      )}
    </View>
  );
}

interface NoSquadsProps {
  /** Undefined after the start of the match. */
  pickSquad?: () => void;
}

/**
 * One prop decides both the wording and the button, so the invitation to create a squad comes only
 * with a way to do so.
 */
const NoSquads = ({ pickSquad }: NoSquadsProps) => (
  <EmptyState
    imageUrl={require('../../../imagesv2/squad/no-squads.svg')}
    width={200}
    height={152}
    description={
      pickSquad
        ? "You haven't created any squads yet, \n go ahead and create one."
        : "You haven't created any squads."
    }
  >
    {pickSquad && <PickButton onPress={pickSquad}>Add New Squad</PickButton>}
  </EmptyState>
);

interface PickButtonProps {
  onPress: () => void;
  children: string;
}

/**
 * Shared by the footer and the empty state. The capitals are mere styling: the text itself keeps
 * its case, and the tests look it up that way.
 */
const PickButton = ({ onPress, children }: PickButtonProps) => (
  <Button primary enablethrottle width="auto" onPress={onPress}>
    <Icon name={plus} width={14} height={14} mr={10} />
    <TextView btnLight textTransform="uppercase">
      {children}
    </TextView>
  </Button>
);

/**
 * `aboveButton` lets the last row scroll clear of the floating footer. In the title, the negative
 * margin of `limit` cuts the gap of 8 to 4, so that the count and "/5" read as one.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  aboveButton: { paddingBottom: 80 },
  title: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  limit: { marginLeft: -4 },
  squads: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 12,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
});
