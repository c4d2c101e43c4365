import { StyleSheet, View } from 'react-native';

import { Button } from '../../../ui/Button';
import { FloatingFooter } from '../../../ui/layout/FloatingFooter';
import { TalkBubble } from '../../../ui/tour/TalkBubble';
import { TalkBubbleTooltip } from '../../../ui/tour/TalkBubbleTooltip';
import { getAllPicks } from '../rules/picks';
import { useSquad } from '../selection/SquadContext';

interface ProceedButtonProps {
  isTour: boolean;
  isLoading: boolean;
  onPress: () => void;
}

export function ProceedButton({ isTour, isLoading, onPress }: ProceedButtonProps) {
  const { size } = useSquad(({ rules }) => rules);
  const isComplete = useSquad(({ picks }) => getAllPicks(picks).length >= size);
  const isFull = useSquad(({ hints }) => hints.includes('size'));
  if (!isComplete) return null;
  return (
    <FloatingFooter paddingTop={48}>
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
      <Button
        primary
        shimmerAnimation={isTour}
        loading={isLoading}
        label="Proceed"
        onPress={onPress}
      />
    </FloatingFooter>
  );
}

const styles = StyleSheet.create({
  // Players below the hint can still be tapped.
  bubble: { position: 'absolute', bottom: 84, alignSelf: 'center', pointerEvents: 'none' },
});
