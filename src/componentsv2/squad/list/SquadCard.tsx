/*
 * Shows one saved squad as a card that opens its preview when pressed. Before the start of the
 * match, a row below offers editing and, while there is room for another squad, copying or
 * switching. The card keeps no state: what it shows follows from its props, and presses leave
 * through `navigation` or `cloneEditSquad`. The lineup warning supplies the count of missing
 * players and decides on the coloured edge.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import type { LineupWarning } from '../../../core/matches/lineupWarning';
import { eventPrefix } from '../../../core/matches/sports';
import type { Id } from '../../../core/records/id';
import type { MatchStatus } from '../../../core/records/match';
import type { Squad } from '../../../core/records/squad';
import type { Navigation } from '../../../shell/NavigationService';
import { MissingPlayers } from '../../../ui/game/MissingPlayers';
import { SquadLeaders } from '../../../ui/game/SquadLeaders';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { tabular } from '../../../ui/theme/fonts';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import type { SquadListType } from '../rules/pickSquadParams';

/** Opens the saved squad in the squad builder. Without `isEdit`, it becomes a new squad. */
export type CloneEditSquad = (squad: Squad, isEdit: boolean, type?: SquadListType) => void;

export interface SquadCardProps {
  /** The squad on the card. */
  squadList: Squad;
  /**
   * Called while rendering. Its identity has to change when the lineups do, or the memoised card
   * would keep an old warning.
   */
  getWarning: (squad: Squad) => LineupWarning | undefined;
  /**
   * Counted against the limit and handed on to the screen for switching. A new array renders each
   * card again.
   */
  joinedSquads: readonly Squad[];
  maxAllowedSquads: number;
  type: SquadListType;
  matchId: Id;
  sportId: Id;
  /**
   * If undefined, the match counts as not upcoming: the actions are hidden and the points may
   * show.
   */
  matchStatus?: MatchStatus;
  leagueId?: Id;
  userId?: Id;
  /**
   * Copying passes no `type`, whereas editing passes that of the list.
   */
  cloneEditSquad: CloneEditSquad;
  navigation: Pick<Navigation, 'navigate'>;
}

export const SquadCard = memo(function SquadCard(props: SquadCardProps) {
  const { squadList: squad, joinedSquads, type, matchId, sportId, cloneEditSquad } = props;
  const { navigation, leagueId } = props;
  const isUpcoming = props.matchStatus === 'upcoming';
  // The limit itself is already full: 3 squads with a limit of 3 leave no room, and 3 with a limit
  // of 5 do. Editing does not depend on this, as it adds no squad.
  const hasRoom = joinedSquads.length < props.maxAllowedSquads;
  const warning = props.getWarning(squad);

  // A squad may come without players, hence the empty list for the required `selectedPlayers`. The
  // captains are passed separately, because the preview takes them as parameters of their own.
  const preview = () => {
    navigation.navigate('SquadPreview', {
      selectedPlayers: squad.squad ?? [],
      matchId,
      sportId,
      screen: 'Leagues',
      squadList: squad,
      squadName: squad.team_name,
      captainId: squad.captain,
      viceCaptainId: squad.vice_captain,
      type,
    });
    callAllEvents(`${eventPrefix(sportId)}_mysqds_sqd_prv`, props.userId);
  };
  // Passes the whole squad to be replaced, together with the others and the league it is in.
  const switchSquad = () =>
    navigation.navigate('SwitchSquad', { squadList: squad, joinedSquads, leagueId, matchId });

  // The `!!` before the points matters: a bare 0 would be rendered inside a `View`, and React
  // Native does not allow text outside a text component.
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        onPress={preview}
        style={({ pressed }) => [styles.squad, pressed && styles.pressed]}
      >
        <View style={styles.head}>
          <View style={styles.title}>
            <View style={styles.name}>
              <TextView h3 truncate fontSize={nameSize}>
                {squad.team_name}
              </TextView>
            </View>
            {!isUpcoming && !!squad.total_points && (
              <TextView smallBold style={tabular}>
                {squad.total_points}
                <TextView extraSmall opacity={0.6}>
                  {' pts'}
                </TextView>
              </TextView>
            )}
          </View>
          <MissingPlayers count={warning?.missing} />
        </View>
        <SquadLeaders squad={squad} superSub={squad.super_sub_player} />
      </Pressable>
      {isUpcoming && (
        <View style={styles.actions}>
          {hasRoom &&
            (type === 'details' ? (
              <Action icon={icons.copy} onPress={switchSquad}>
                Switch
              </Action>
            ) : (
              <Action icon={icons.copy} onPress={() => cloneEditSquad(squad, false)}>
                COPY
              </Action>
            ))}
          <Action icon={icons.edit} onPress={() => cloneEditSquad(squad, true, type)}>
            EDIT
          </Action>
        </View>
      )}
      {warning?.isFinal && <View style={styles.edge} />}
    </View>
  );
});

interface ActionProps {
  icon: string;
  onPress: () => void;
  children: string;
}

/**
 * Each action takes an equal share of the row, so "EDIT" fills it alone when there is no room for
 * another squad.
 */
const Action = ({ icon, onPress, children }: ActionProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.action, pressed && styles.pressed]}
  >
    <Icon name={icon} width={10} height={10} />
    <TextView extraSmallBold textTransform="uppercase">
      {children}
    </TextView>
  </Pressable>
);

/** "Squad 20" and four-digit points fit side by side on small phones. */
const nameSize = palette.windowWidth < 375 ? 14 : 16;

/**
 * `overflow` clips the edge and the actions to the outline of the card. The edge is positioned
 * absolutely, so it covers the left side without shifting the content.
 */
const styles = StyleSheet.create({
  card: {
    ...card,
    width: '48.3%',
    overflow: 'hidden',
    borderWidth: 2,
  },
  // The head grows, so that the players of neighbouring cards are aligned.
  squad: { flexGrow: 1, paddingVertical: 8 },
  head: { flexGrow: 1, marginBottom: 4, paddingHorizontal: 10 },
  title: { height: 26, flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flex: 1 },
  edge: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: 3,
    backgroundColor: '#F95F5F',
  },
  actions: {
    flexDirection: 'row',
    gap: 1,
    borderTopWidth: 1,
    borderTopColor: palette.hairline,
  },
  action: {
    flex: 1,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    backgroundColor: palette.lightforeground,
  },
  pressed: { opacity: 0.6 },
});
