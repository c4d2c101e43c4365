import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../ui/Button';
import { palette } from '../../../ui/palette';
import { TalkBubble } from '../../../ui/TalkBubble';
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
  const { size } = useSquad(({ rules }) => rules);
  const isComplete = useSquad(({ picks }) => allPicks(picks).length >= size);
  const isFull = useSquad(({ hints }) => hints.includes('size'));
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
      {isFull && !isTour && (
        <View style={styles.bubble}>
          <TalkBubble
            text={`You have selected all ${size} players`}
            placement="bottom"
            width={180}
          />
        </View>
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
  // The players below it can still be tapped.
  bubble: { position: 'absolute', bottom: 84, alignSelf: 'center', pointerEvents: 'none' },
});
