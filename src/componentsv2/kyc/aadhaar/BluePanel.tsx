import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../ui/Button';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

interface Choice {
  label: string;
  onPress: () => void;
}

interface BluePanelProps {
  title: string;
  /** The secondary choice, then the primary one. */
  choices: readonly [Choice, Choice];
  children?: ReactNode;
}

export const BluePanel = ({ title, choices: [secondary, primary], children }: BluePanelProps) => (
  <View style={styles.panel}>
    <TextView h3 align="center" accessibilityRole="header" style={styles.title}>
      {title}
    </TextView>
    {children}
    <View style={styles.choices}>
      <Button
        style={[styles.choice, styles.outlined]}
        label={secondary.label}
        fontSize={14}
        textTransform="uppercase"
        onPress={secondary.onPress}
      />
      <Button style={[styles.choice, styles.white]} onPress={primary.onPress}>
        <TextView smallBold textTransform="uppercase" style={styles.blue}>
          {primary.label}
        </TextView>
      </Button>
    </View>
    <TextView extraSmallLight align="center" lineHeight={15}>
      Once Aadhaar is verified, it can’t be unlinked & used for any other account.
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  panel: { gap: 8, padding: 12, borderRadius: 20, backgroundColor: palette.primary },
  title: { color: palette.yellow },
  choices: { flexDirection: 'row', gap: 12 },
  choice: { flex: 1, height: 44, alignItems: 'center', borderRadius: 22 },
  outlined: { borderWidth: 1, borderColor: '#fff' },
  white: { backgroundColor: '#fff' },
  blue: { color: palette.primary },
});
