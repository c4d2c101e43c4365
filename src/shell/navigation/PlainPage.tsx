/*
 * Shows the name of the current route as a heading, a text below it and, unless the route is one
 * of firstRoutes, a button to go back. Everything but the text comes from the navigation prop.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { palette } from '../../ui/palette';
import { TextView } from '../../ui/TextView';
import type { BareScreenProps } from '../wrappers';
import { firstRoutes } from './routes';

interface Props extends BareScreenProps<never> {
  /**
   * Optional, so that the page can be rendered like any screen, with navigation alone.
   */
  text?: string;
}

/**
 * Typed as strings so that any routeName can be looked up in it.
 */
const beginnings: readonly string[] = Object.values(firstRoutes);

/** Stands where a route has no screen of its own yet, or where its screen could not be loaded. */
export function PlainPage({ navigation, text = 'This page is on its way.' }: Props) {
  const { routeName } = navigation.state;
  return (
    <View style={styles.page}>
      <TextView h1 accessibilityRole="header" align="center">
        {routeName}
      </TextView>
      <TextView light mt={8} align="center">
        {text}
      </TextView>
      {!beginnings.includes(routeName) && (
        <Pressable accessibilityRole="button" onPress={navigation.goBack} style={styles.back}>
          <TextView btnLight>Go back</TextView>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The button has a minimum height instead of a fixed one, so it can grow with larger text.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  back: {
    alignItems: 'center',
    backgroundColor: palette.lightforeground,
    borderRadius: 8,
    justifyContent: 'center',
    marginTop: 24,
    minHeight: 44,
    paddingHorizontal: 24,
  },
});
