import { Image } from 'expo-image';
import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../../api';
import { callAllEvents } from '../../../../core/analytics';
import { toNumber } from '../../../../core/lists';
import { paidPlayBlocker } from '../../../../core/money/paidPlay';
import type { Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { MatchStatus } from '../../../../core/records/match';
import { store, type RootState } from '../../../../core/store';
import { UserPhoto } from '../../../../ui/game/UserPhoto';
import { TextView } from '../../../../ui/TextView';
import { palette } from '../../../../ui/theme/palette';
import { cardStyles } from '../card/cardStyles';
import { EntryFeeTile } from '../card/EntryFeeTile';
import { SlotsRow } from '../card/Slots';
import { WinnersTile } from '../card/WinnersTile';
import { isClosedTo, isDimmedFor } from '../gates/closedLeagues';
import { decideRivalJoin } from '../gates/joinDecisions';
import {
  getLeagueEventData,
  handleJoinOutcome,
  onRivalJoinLeagueClick,
  type JoinDependencies,
} from '../gates/joinGates';
import { useWhenSquadsLoaded } from '../gates/useWhenSquadsLoaded';
import { countRivalWinners, getCreator, getRivalPrizeLabel } from './rivalLabels';

interface LeagueCardRivalProps extends JoinDependencies {
  league: League;
  actions: Actions;
  matchStatus?: MatchStatus;
  userId?: Id;
  /** Hides the button to join. */
  disabled?: boolean;
  noIcon?: boolean;
}

/** A league that a user has created. */
export const LeagueCardRival = memo(function LeagueCardRival(props: LeagueCardRivalProps) {
  const { league, actions, matchStatus, userId, disabled = false, noIcon } = props;
  const { max_limit: limit, total_count: count = 0 } = league;
  const isClosed = useSelector(({ userReducer }: RootState) => isClosedTo(league, userReducer));
  const isDimmed = useSelector(({ userReducer }: RootState) => isDimmedFor(league, userReducer));
  const [isPressed, setPressed] = useState(false);

  const openLeague = () => onRivalJoinLeagueClick(props);
  const whenSquadsLoaded = useWhenSquadsLoaded(league.match_id, actions);
  const join = (squads: number) => {
    const outcome = decideRivalJoin(league, squads);
    handleJoinOutcome(outcome, league, props);
    if (outcome === 'join') callAllEvents('entry_fee_join', userId, getLeagueEventData(league));
  };
  const joinAfterChecks = () => {
    if (paidPlayBlocker(league, store.getState().userReducer)) openLeague();
    else void whenSquadsLoaded(join);
  };

  const creator = getCreator(league);
  const { win, note } = getRivalPrizeLabel(league, matchStatus);
  const winners = countRivalWinners(league);
  const filledPercentage = limit === 'unlimited' ? 0 : Math.floor((count / toNumber(limit)) * 100);

  return (
    <View style={isDimmed && cardStyles.dimmed}>
      {creator && (
        <View style={styles.creator}>
          <TextView extraSmall opacity={0.8}>
            Created by
          </TextView>
          <UserPhoto src={creator.profile_photo_small} style={styles.face} />
          <TextView extraSmallBold truncate style={styles.name}>
            {creator.team_name}
          </TextView>
        </View>
      )}
      <View
        style={[
          cardStyles.body,
          !!creator && cardStyles.underTab,
          isPressed && !disabled && cardStyles.pressed,
        ]}
      >
        <Pressable
          accessibilityRole="button"
          onPress={openLeague}
          onPressIn={() => setPressed(!isClosed)}
          onPressOut={() => setPressed(false)}
          style={cardStyles.about}
        >
          {!noIcon && league.league_type === 'winner_takes_all' && (
            <Image
              source={require('../../../../imagesv2/leagues/private_league.svg')}
              style={styles.picture}
            />
          )}
          <View style={cardStyles.details}>
            <View style={cardStyles.win}>
              {!!win && <TextView style={cardStyles.amount}>{win}</TextView>}
              {!!note && <TextView style={win ? styles.note : cardStyles.amount}>{note}</TextView>}
            </View>
            {matchStatus === 'upcoming' && (
              <SlotsRow
                maxLimit={limit}
                totalCount={count}
                fill={{ width: filledPercentage, isNearlyFull: filledPercentage >= 90 }}
              />
            )}
          </View>
          {winners !== undefined && <WinnersTile count={winners} />}
          {disabled && <EntryFeeTile league={league} />}
        </Pressable>
        {!disabled && <EntryFeeTile league={league} onPress={joinAfterChecks} />}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  creator: {
    // Narrower than the card, since it would cover the card's rounded corner.
    maxWidth: '94%',
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    paddingHorizontal: 12,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: palette.card,
  },
  face: { width: 20, height: 20, borderRadius: 10 },
  name: { flexShrink: 1 },
  picture: { width: 50, height: 50, marginRight: 8, borderRadius: 8 },
  note: { fontSize: 12, lineHeight: 16, color: 'rgba(255, 255, 255, 0.8)' },
});
