import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { tapAnimation } from '../../../imagesv2/squad/tapAnimation';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { TalkBubbleTooltip } from '../../../ui/tour/TalkBubbleTooltip';
import { getAllPicks } from '../rules/picks';
import type { SquadRole } from '../rules/sportRules';
import { useSquad } from '../selection/SquadContext';
import { useIsInactive } from './useIsInactive';

interface RoleTourHintsProps {
  squadRole: SquadRole;
  isTour: boolean;
  indexChanged: boolean;
  children: ReactNode;
}

const INACTIVITY_TIMEOUT = 2500;
const firstTabs = ['batsman', 'def', 'KB_DEF'];

export function RoleTourHints({ squadRole, isTour, indexChanged, children }: RoleTourHintsProps) {
  const { sport, isImpact } = useSquad(({ rules }) => rules);
  const hasPicks = useSquad(({ picks }) => picks[squadRole.list].length > 0);
  const [hasPicked, setHasPicked] = useState(hasPicks);
  if (hasPicks && !hasPicked) setHasPicked(true);
  const [isInactive, touchHandlers] = useIsInactive(isTour && !hasPicked ? INACTIVITY_TIMEOUT : 0);
  const isFirstTab = firstTabs.includes(squadRole.playerRole);
  // A full squad has the hint of the "Proceed" button.
  const isFull = useSquad(({ picks, rules }) => getAllPicks(picks).length >= rules.size);
  const isPickingMore = isTour && hasPicked && !indexChanged && !isFull;

  return (
    <View {...touchHandlers} style={styles.list}>
      {children}
      {isTour && isInactive && !hasPicked && isFirstTab && (
        <View style={styles.start}>
          <TalkBubbleTooltip text="Tap here to select a player" placement="bottom" width={120} />
          <View style={styles.finger}>
            <LottieLoader source={tapAnimation} loop />
          </View>
        </View>
      )}
      {isPickingMore && sport === 'cricket' && hasPicks && (
        <TalkBubbleTooltip
          text="Select wicket keeper here"
          placement="top"
          width={170}
          delay={15_000}
          duration={6000}
          style={styles.keeper}
        />
      )}
      {isPickingMore && !isImpact && sport !== 'kabaddi' && isFirstTab && (
        <TalkBubbleTooltip
          text="Pick 11 players to create a squad"
          placement="bottom"
          width={150}
          delay={5000}
          duration={5000}
          style={styles.eleven}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  start: {
    position: 'absolute',
    top: 72,
    left: 0,
    right: 0,
    alignItems: 'center',
    gap: 12,
    pointerEvents: 'none',
  },
  finger: { width: 40, height: 40 },
  // Below the second of four tabs.
  keeper: { position: 'absolute', top: 12, left: '37.5%', marginLeft: -85, pointerEvents: 'none' },
  eleven: { position: 'absolute', bottom: 16, left: 12, pointerEvents: 'none' },
});
