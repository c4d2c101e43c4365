import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { Button } from '../../../ui/Button';
import { palette } from '../../../ui/palette';
import { TalkBubbleTooltip } from '../../../ui/TalkBubbleTooltip';
import { TextView } from '../../../ui/TextView';
import { allPicks } from '../rules/picks';
import { useSquad } from '../selection/SquadContext';

interface ProceedButtonProps {
  /** New users are told to press it. */
  isTour: boolean;
  onPress: () => void;
}

/** Leads on as soon as the squad is complete. */
export function ProceedButton({ isTour, onPress }: ProceedButtonProps) {
  const isComplete = useSquad(({ picks, rules }) => allPicks(picks).length >= rules.size);
  if (!isComplete) return null;
  return (
    <LinearGradient
      colors={['rgba(14,21,39,0)', palette.background]}
      locations={[0, 0.48]}
      style={styles.place}
    >
      {isTour && (
        <TalkBubbleTooltip
          text="Great! Now tap here to proceed"
          placement="bottom"
          width={180}
          style={styles.bubble}
        />
      )}
      <Button primary borderRadius={25} shimmerAnimation={isTour} onPress={onPress}>
        <TextView btnLight>Proceed</TextView>
      </Button>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingTop: 48,
    paddingBottom: 12,
    paddingHorizontal: 16,
    pointerEvents: 'box-none',
  },
  bubble: { position: 'absolute', bottom: 84, alignSelf: 'center' },
});
