import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextView } from '../../../ui/TextView';

type Sport = 'cricket' | 'football' | 'kabaddi';

interface SectionTitleProps {
  title: string;
  sport?: Sport;
  /** The tour for new users dims everything but the matches. */
  isDimmed?: boolean;
  children?: ReactNode;
}

const icons = {
  cricket: require('../../../imagesv2/dashboard/cricket.svg'),
  football: require('../../../imagesv2/dashboard/football.svg'),
  kabaddi: require('../../../imagesv2/dashboard/kabaddi.svg'),
};

export const SectionTitle = ({ title, sport, isDimmed, children }: SectionTitleProps) => (
  <View style={[styles.row, isDimmed && styles.faint]}>
    {sport && <Image source={icons[sport]} style={styles.icon} />}
    <TextView h3 truncate accessibilityRole="header" style={styles.title}>
      {title}
    </TextView>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    height: 40,
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
  },
  faint: { opacity: 0.2 },
  icon: { width: 20, height: 20 },
  title: { flex: 1 },
});
