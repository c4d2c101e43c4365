import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { ReactNode } from 'react';

import { getRarityColors } from './rarity';

interface RarityBackgroundProps {
  type?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function RarityBackground({ type, style, children }: RarityBackgroundProps) {
  const colours = getRarityColors(type);
  return (
    <View style={[styles.card, { backgroundColor: colours?.top }, style]}>
      {colours && (
        <LinearGradient colors={[`${colours.bottom}00`, colours.bottom]} style={styles.gradient} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  gradient: { position: 'absolute', top: 0, left: 0, right: 0, height: 250 },
});
