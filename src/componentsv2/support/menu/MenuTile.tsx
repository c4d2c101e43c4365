/*
 * Builds two kinds of menu buttons on `MenuCard`: `MenuTile`, with a title, optional content and a
 * picture in the lower right corner, and `MenuRow`, a single line with an icon. Both leave touch
 * handling to the card.
 */
import { Image, type ImageStyle } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

import { TextView } from '../../../ui/TextView';
import { MenuCard } from './MenuCard';

interface MenuTileProps {
  title: string;
  /** Shown below the title. */
  children?: ReactNode;
  image: number;
  /** Width and height of the image. */
  size: number;
  height: number;
  /**
   * Comes after `height` in the list of styles, so it can override it.
   */
  style?: ViewStyle;
  onPress: () => void;
}

/**
 * A plain string as `children` gets the style of a description; other content is rendered as it is
 * and brings its own.
 */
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

/** A small tile at the end of a column. */
export const MenuRow = ({ title, image, onPress }: MenuRowProps) => (
  <MenuCard onPress={onPress} style={styles.row}>
    <Image source={image} style={styles.icon} />
    <TextView smallBold truncate>
      {title}
    </TextView>
  </MenuCard>
);

/**
 * The picture is positioned absolutely and takes no space, so `text` has a maximum width.
 */
const styles = StyleSheet.create({
  tile: { gap: 4, paddingTop: 12 },
  text: { maxWidth: 140 },
  picture: { position: 'absolute', right: 10, bottom: 8 },
  row: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 20, height: 20 },
});
