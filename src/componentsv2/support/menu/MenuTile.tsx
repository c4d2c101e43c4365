import { Image, type ImageStyle } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { MenuCard } from './MenuCard';

interface MenuTileProps {
  title: string;
  /** Under the title: a line, or whatever else belongs there. */
  children?: ReactNode;
  image: number;
  /** The side of the picture in the lower corner. */
  size: number;
  height: number;
  style?: ViewStyle;
  onPress: () => void;
}

/** One of the large tiles at the top of the menu, which stand in two columns. */
export function MenuTile({ title, children, image, size, height, style, onPress }: MenuTileProps) {
  const picture: ImageStyle = { width: size, height: size };
  return (
    <MenuCard onPress={onPress} style={[styles.tile, { height }, style]}>
      <TextView h3 lineHeight={20}>
        {title}
      </TextView>
      {typeof children === 'string' ? (
        <TextView extraSmall opacity={0.8} lineHeight={16} style={styles.text}>
          {children}
        </TextView>
      ) : (
        children
      )}
      <Image source={image} style={[styles.picture, picture]} />
    </MenuCard>
  );
}

interface MenuRowProps {
  title: string;
  image: number;
  onPress: () => void;
}

/** Ends a column of tiles. */
export const MenuRow = ({ title, image, onPress }: MenuRowProps) => (
  <MenuCard onPress={onPress} style={styles.row}>
    <Image source={image} style={styles.icon} />
    <TextView smallBold truncate>
      {title}
    </TextView>
  </MenuCard>
);

const styles = StyleSheet.create({
  tile: { gap: 4, paddingTop: 12 },
  text: { maxWidth: 140 },
  picture: { position: 'absolute', right: 10, bottom: 8 },
  row: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 20, height: 20 },
});
