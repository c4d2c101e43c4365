/*
 * Renders one league as a pressable card, both in the list of joined leagues and on the league's
 * own screen. JoinedLeagueCard passes the league to Heading for the prize and entry text, then to
 * SlotsLine before the match or to Results otherwise, while leagueResults and prizeLines supply
 * the labels and figures. The type decides whether a press navigates to the league or shows its
 * information. The only state kept here is whether the card is being pressed.
 */
import { Image } from 'expo-image';
import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { JoinedLeague } from '../../../core/records/league';
import type { MatchStatus } from '../../../core/records/match';
import type { Navigation } from '../../../shell/NavigationService';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { bold, tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { SlotsRow } from '../../leagues/leaguescomponent/card/Slots';
import { leaguePictures } from '../../leagues/leaguescomponent/info/leaguePictures';
import { ChangedFigure } from './ChangedFigure';
import { ElasticSlots } from './ElasticSlots';
import {
  getJoinedSlotsFill,
  getLastWinningRank,
  getLeaguePicture,
  getLeagueResults,
  getWinnersLabel,
  type Tie,
} from './leagueResults';
import { getCurrentWinnings, getEntryLine, getPrizeLine } from './prizeLines';
import { ResultTag } from './ResultTag';
import { getWinnersButtonWidth, WinnersButton } from './WinnersButton';

/** Cards re-render only when one of these changes. */
interface JoinedLeagueCardProps extends Tie {
  league: JoinedLeague;
  /**
   * - "joined": in the list of the user's leagues. Shows the results, and opens the league.
   * - "details": on the league's own screen. Opens the information about the league.
   */
  type: 'joined' | 'details';
  matchId: Id;
  /**
   * When left undefined, the card takes the same path as a started match and shows Results instead
   * of the slots.
   */
  matchStatus?: MatchStatus;
  /** True if the match is over and its ranks are final. */
  isFinal?: boolean;
  actions: Pick<Actions, 'showLeagueInfoModal'>;
  navigation: Pick<Navigation, 'navigate'>;
  /** "ckt" or "fb", for analytics. */
  sportName?: string;
  userId?: Id;
}

/**
 * The keys must cover what getLeaguePicture can return, because its result indexes this map
 * directly. The private picture is added after the spread, so it wins over an entry of the same
 * name.
 */
const images = {
  ...leaguePictures,
  private: require('../../../imagesv2/leagues/private_league.svg'),
};

/**
 * memo compares props by identity, so an equal copy of a league counts as a change. Callers must
 * keep the same league, actions and navigation objects while nothing has changed, or the whole
 * list re-renders on each poll.
 */
export const JoinedLeagueCard = memo(function JoinedLeagueCard(props: JoinedLeagueCardProps) {
  const { league, type, matchId, matchStatus, actions, navigation } = props;
  const [isPressed, setPressed] = useState(false);
  // Can be empty. The picture box is still laid out at 50 by 50 then, so the texts stay aligned
  // with those of other cards.
  const picture = getLeaguePicture(league);
  const winners = getWinnersLabel(league);
  const winnings = getCurrentWinnings(league);
  // The strip hangs below an upcoming pyramid card on the league's own screen, if its winnings
  // adjust to the slots filled. NaN winnings hide it, so the text cannot read "₹NaN". For example,
  // a prize of 4250 with 40 of 100 slots filled gives current winnings of 1700.
  const hasStrip =
    type === 'details' &&
    matchStatus === 'upcoming' &&
    league.league_type === 'pyramid' &&
    !!league.winning_amount_splitup?.winnings_adjustable &&
    !Number.isNaN(winnings);

  // Shared by the winners button and, on a details card, by the card itself. The type is passed
  // along, so the receiver can tell where the request came from.
  const showInfo = () => actions.showLeagueInfoModal(league, type, true);
  // Reached from "joined" cards only, so a details card can do without sportName. The event name
  // is built from that prefix, as in "ckt_jndleg_open".
  const open = () => {
    navigation.navigate('LeagueDetails', {
      league,
      leagueId: league.id,
      matchId,
      matchStatus,
      maxLimit: league.max_limit,
      leagueType: league.league_type,
      leagueCancelled: league.is_cancelled,
    });
    callAllEvents(`${props.sportName}_jndleg_open`, props.userId);
  };

  // The winners button is a sibling of the Pressable, not a child, so pressing it shows the prizes
  // without also opening the league. The heading reserves the button's width plus 8 on the right
  // to keep long texts from running under it. With a strip, the bottom margin is dropped and the
  // lower corners become square, so both parts look like one card.
  return (
    <View style={!hasStrip && styles.apart}>
      <Pressable
        accessibilityRole="button"
        onPress={type === 'joined' ? open : showInfo}
        onPressIn={() => setPressed(true)}
        onPressOut={() => setPressed(false)}
        style={[styles.card, hasStrip && styles.hung, isPressed && styles.pressed]}
      >
        <View style={styles.picture}>
          {picture && <Image source={images[picture]} style={styles.picture} />}
        </View>
        <View style={styles.texts}>
          <View
            style={
              winners && [styles.besideTile, { paddingRight: getWinnersButtonWidth(winners) + 8 }]
            }
          >
            <Heading league={league} matchStatus={matchStatus} />
          </View>
          {matchStatus === 'upcoming' ? <SlotsLine league={league} /> : <Results {...props} />}
        </View>
      </Pressable>
      {winners && <WinnersButton count={winners} onPress={showInfo} />}
      {hasStrip && (
        <View style={styles.strip}>
          <TextView extraSmallLight>
            {'Current Winnings: '}
            <TextView style={styles.figure}>{`₹${winnings}`}</TextView>
          </TextView>
          <TextView
            extraSmallLight
            style={tabular}
          >{`${league.total_count} Slots filled`}</TextView>
        </View>
      )}
    </View>
  );
});

/**
 * Prints the prize line, if there is one, above the entry line. An adjusted prize takes precedence
 * and is drawn as a change from the old figure; with just an old figure, that figure is struck
 * through. Without a prize the entry line becomes the main text and is set in bold.
 */
function Heading({ league, matchStatus }: Pick<JoinedLeagueCardProps, 'league' | 'matchStatus'>) {
  const prize = getPrizeLine(league, matchStatus);
  return (
    <>
      {prize && (
        <View style={styles.line}>
          <TextView h3 style={styles.prize}>
            {prize.text}
          </TextView>
          {prize.adjusted ? (
            <ChangedFigure
              isPrize
              old={prize.old}
              now={prize.adjusted}
              delays={league.league_type === 'pyramid' ? [400, 200] : [400, 400]}
            />
          ) : (
            !!prize.old && (
              <TextView strikethrough style={styles.quiet}>
                {prize.old}
              </TextView>
            )
          )}
        </View>
      )}
      <View style={styles.line}>
        <TextView style={prize ? styles.quiet : styles.alone}>
          {getEntryLine(league, matchStatus)}
        </TextView>
        {league.is_cancelled && (
          <View style={styles.chip}>
            <TextView style={styles.chipText}>Cancelled</TextView>
          </View>
        )}
      </View>
    </>
  );
}

/**
 * Expandable leagues get the elastic display; the others, including those without
 * winning_amount_splitup, get a plain row with a fixed limit.
 */
const SlotsLine = ({ league }: Pick<JoinedLeagueCardProps, 'league'>) =>
  league.winning_amount_splitup?.is_expandable ? (
    <ElasticSlots league={league} />
  ) : (
    <SlotsRow
      maxLimit={league.max_limit}
      totalCount={league.total_count}
      fill={getJoinedSlotsFill(league)}
    />
  );

/**
 * Shows the number of squads and, in the list, the user's results. If the prize was adjusted, the
 * squads are drawn as a change from the limit to the real count, such as 100 to 40, which accounts
 * for the smaller prize. Result labels serve as keys, so they must be unique within a league.
 */
function Results(props: JoinedLeagueCardProps) {
  const { league, type } = props;
  // The defaults replace undefined but not null. A rank counts as paid up to and including the
  // last winning rank: if that is 50, rank 50 is paid and rank 51 is not.
  const { max_limit: limit, total_count: count = 0, rank = 0 } = league;
  return (
    <View style={styles.results}>
      <View style={styles.squads}>
        <TextView style={styles.quiet}>Squads</TextView>
        {league.adjusted_winning_amount ? (
          <ChangedFigure old={limit} now={count} delays={[100, 100]} />
        ) : (
          <TextView style={styles.figure}>{count}</TextView>
        )}
      </View>
      {type === 'joined' && (
        <View style={styles.tags}>
          {getLeagueResults(league, props, props.isFinal).map((result) => (
            <ResultTag key={result.label} {...result} isPaid={rank <= getLastWinningRank(league)} />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * When pressed, the padding drops from 11 to 10 while the border becomes 2 wide. Together they
 * take 12 on each side, equal to the strip's horizontal padding, so change these numbers together.
 */
const styles = StyleSheet.create({
  apart: { marginBottom: 8 },
  card: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 11,
  },
  hung: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  pressed: { padding: 10, borderWidth: 2, borderColor: palette.primary },
  picture: { width: 50, height: 50, borderRadius: 8 },
  texts: { flex: 1 },
  besideTile: { minHeight: 40, justifyContent: 'center' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  prize: { ...tabular, lineHeight: 20 },
  quiet: { ...tabular, fontSize: 12, lineHeight: 20, color: palette.quiet },
  /** The entry fee of leagues without a prize above it. */
  alone: { fontFamily: bold, lineHeight: 20 },
  chip: { paddingHorizontal: 6, borderRadius: 4, backgroundColor: palette.darkred },
  chipText: { fontFamily: bold, fontSize: 10, lineHeight: 16, color: palette.ink },
  results: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    // The first rank appears a while after the start, and must not move the row.
    alignContent: 'center',
    gap: 4,
    minHeight: 24,
    marginTop: 8,
  },
  squads: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  tags: { flexDirection: 'row', gap: 4, marginLeft: 'auto' },
  figure: { ...tabular, fontFamily: bold, fontSize: 14, lineHeight: 20, color: '#fff' },
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: palette.lightforeground,
  },
});
