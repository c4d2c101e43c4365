import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { LottieLoader } from '../../../../ui/animations/LottieLoader';
import { Button } from '../../../../ui/Button';
import { usePending } from '../../../../ui/hooks/usePending';
import { footerStyle } from '../../../../ui/theme/footerStyle';
import { palette } from '../../../../ui/theme/palette';
import { TalkBubbleTooltip } from '../../../../ui/tour/TalkBubbleTooltip';
import { scrollDownHint } from './scrollDownHint';

interface InfoFooterProps {
  /** Shows an arrow, since there is more content below. */
  hasMore: boolean;
  onClose: () => void;
  /** Undefined if the user can't join the league from here. */
  onJoin?: () => Promise<void>;
}

export function InfoFooter({ hasMore, onClose, onJoin }: InfoFooterProps) {
  const isTouring = useSelector(({ userReducer }: RootState) => userReducer.tooltipCoachMarkStatus);
  const [isJoining, join] = usePending(onJoin);
  return (
    <View style={styles.footer}>
      {hasMore && (
        <View aria-hidden style={styles.hint}>
          <View style={styles.disc}>
            <LottieLoader source={scrollDownHint} loop />
          </View>
        </View>
      )}
      <Button
        quaternary={!!onJoin}
        primary={!onJoin}
        width={onJoin ? '38%' : '100%'}
        style={styles.button}
        label="Close"
        textTransform="uppercase"
        onPress={onClose}
      />
      {onJoin && (
        <View style={styles.join}>
          <Button
            primary
            style={styles.button}
            loading={isJoining}
            shimmerAnimation={isTouring}
            shimmerValue={palette.screenWidth / 2}
            label="Join Now"
            textTransform="uppercase"
            onPress={join}
          />
          {isTouring && (
            <TalkBubbleTooltip
              text="Tap here to join the league"
              placement="bottom"
              width={170}
              arrow={{ right: 75 }}
              delay={1500}
              style={styles.bubble}
            />
          )}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    ...footerStyle,
    flexDirection: 'row',
    gap: 12,
  },
  hint: {
    position: 'absolute',
    bottom: 82,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  disc: { width: 42, height: 42, overflow: 'hidden', borderRadius: 21 },
  button: { paddingHorizontal: 12 },
  join: { flex: 1 },
  bubble: { position: 'absolute', right: 0, bottom: 62 },
});
