import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { sumRupees } from '../../../core/format/rupees';
import { orZero } from '../../../core/lists';
import type { Id } from '../../../core/records/id';
import type { JoinedLeaguesResponse } from '../../../core/records/league';
import { useLoad } from '../../../ui/hooks/useLoad';
import { TextView } from '../../../ui/TextView';
import { SuperstarWinningsPanel } from './SuperstarWinningsPanel';

interface SuperstarComparisonCardProps {
  matchId: Id;
  userId?: Id;
  /** True while the points may still change. The card is reloaded afterwards. */
  isInReview?: boolean;
  actions: Pick<Actions, 'joinedLeaguesByMatchId'>;
  /** Scrolls a part of the page to the top of the screen. */
  scrollNow: (part: View) => void;
}

/** In ms, so that the layout is up to date before the page scrolls. */
const SCROLL_DELAY = 200;

const sumWon = (leagues: readonly { won_amount?: number }[]): number =>
  sumRupees(...leagues.map((league) => orZero(league.won_amount)));

/**
 * Shows what the user's best squad would have won in the big leagues of a completed match, if that
 * is more than the user has won.
 */
export function SuperstarComparisonCard(props: SuperstarComparisonCardProps) {
  const { matchId, userId, isInReview, actions, scrollNow } = props;
  const card = useRef<View>(null);
  const [response, setResponse] = useState<JoinedLeaguesResponse>({});
  const [isOpen, setOpen] = useState(false);

  useLoad(() => actions.joinedLeaguesByMatchId(matchId, setResponse), {
    deps: [matchId, isInReview],
    refetchOnFocus: false,
  });

  const { super_star_league_comparison: comparison, leagues: joined = [] } = response;
  const leagues = comparison?.super_star_league_comparisons ?? [];
  const total = sumWon(leagues);
  if (total <= sumWon(joined)) return null;

  const scrollToCard = () =>
    setTimeout(() => {
      if (card.current) scrollNow(card.current);
    }, SCROLL_DELAY);
  const press = () => {
    setOpen(!isOpen);
    // The collapsed card would be above the visible part of the page.
    if (isOpen) scrollToCard();
    else callAllEvents('superstar_potential_winnings', userId, { match_id: matchId });
  };
  return (
    <View ref={card} collapsable={false} style={styles.card}>
      <SuperstarWinningsPanel
        leagues={leagues}
        squad={comparison?.my_top_squad}
        total={total}
        isOpen={isOpen}
        onDetails={scrollToCard}
      />
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={press}
        style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
      >
        <TextView smallBold>{isOpen ? 'OKAY 🙂' : 'SHOW HOW 🤔'}</TextView>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: 12 },
  bar: {
    height: 45,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#4c4ab7',
  },
  pressed: { backgroundColor: '#5955d7' },
});
