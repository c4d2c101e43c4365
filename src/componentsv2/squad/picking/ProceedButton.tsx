import { StyleSheet, View } from 'react-native';

import { Button } from '../../../ui/Button';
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
    <View style={styles.place}>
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
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 12, left: 12, right: 12 },
  bubble: { alignSelf: 'center', marginBottom: 24 },
});
