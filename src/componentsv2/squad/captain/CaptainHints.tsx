import { StyleSheet, View } from 'react-native';

import { Button } from '../../../ui/Button';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { TalkBubble } from '../../../ui/tour/TalkBubble';

const lines = [
  ['C', ' to select captain,'],
  ['VC', ' to select vice-captain,'],
] as const;

export const RolesHint = ({ isImpact }: { isImpact: boolean }) => (
  <View style={styles.roles}>
    <TalkBubble width={240}>
      {[...lines, ...(isImpact ? [['SS', ' to select supersub'] as const] : [])].map(
        ([letters, text]) => (
          <TextView key={letters} style={styles.black}>
            {'Tap on '}
            <TextView smallBold style={styles.letters}>
              {` ${letters} `}
            </TextView>
            {text}
          </TextView>
        ),
      )}
    </TalkBubble>
  </View>
);

/** Shown after the first explanation of the supersub. */
export const SupersubTip = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.veil}>
    <TalkBubble width={Math.min(300, palette.windowWidth - 60)} style={styles.tip}>
      <TextView fontSize={16} style={styles.black}>
        🚨 Now choose your{' '}
        <TextView h3 style={styles.black}>
          Supersub, Captain &amp; Vice-captain
        </TextView>
      </TextView>
      <Button sm style={styles.button} label="GOT IT" onPress={onClose} />
    </TalkBubble>
  </View>
);

const styles = StyleSheet.create({
  black: { color: '#000' },
  letters: { color: palette.help, backgroundColor: '#000' },
  roles: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  veil: { ...StyleSheet.absoluteFill, zIndex: 2, backgroundColor: 'rgba(27, 34, 51, 0.9)' },
  tip: {
    position: 'absolute',
    top: '20%',
    left: 30,
    alignItems: 'flex-start',
    gap: 12,
    padding: 16,
  },
  button: {
    width: '100%',
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: '#000',
  },
});
