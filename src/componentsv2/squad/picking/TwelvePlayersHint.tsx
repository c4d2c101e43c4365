import { StyleSheet, View } from 'react-native';

import { Button } from '../../../ui/Button';
import { TextView } from '../../../ui/TextView';
import { TalkBubbleTooltip } from '../../../ui/tour/TalkBubbleTooltip';

interface TwelvePlayersHintProps {
  /** First time only: covers the screen until the user closes it. */
  onClose?: () => void;
}

/** Impact matches only. Points at the player count below. */
export const TwelvePlayersHint = ({ onClose }: TwelvePlayersHintProps) => (
  <View style={[StyleSheet.absoluteFill, onClose ? styles.veil : styles.open]}>
    <TalkBubbleTooltip
      animate={false}
      delay={onClose ? 300 : 0}
      placement="bottom"
      width={260}
      arrow={styles.arrow}
      style={styles.place}
      style2={styles.bubble}
    >
      <TextView extraSmallBold ph={8} pv={2} borderRadius={4} bgColor="#000" fontSize={10}>
        NEW
      </TextView>
      <TextView h3 style={styles.black}>
        🔴 Now pick 12 players
      </TextView>
      <TextView small style={styles.black}>
        In the next screen, choose 1 supersub from this 12 players
      </TextView>
      {onClose && <Button sm style={styles.button} label="GOT IT" onPress={onClose} />}
    </TalkBubbleTooltip>
  </View>
);

const styles = StyleSheet.create({
  // Also covers the header and the status bar.
  veil: { top: -120, backgroundColor: 'rgba(27, 34, 51, 0.9)' },
  open: { pointerEvents: 'none' },
  place: { position: 'absolute', bottom: 14, left: 12 },
  bubble: { alignItems: 'flex-start', gap: 8, padding: 12 },
  arrow: { left: 24 },
  black: { color: '#000' },
  button: {
    width: '100%',
    height: 40,
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: '#000',
  },
});
