/*
 * Shows a failure text with a button that calls the given retry, and a second button to go back
 * where that is possible. The route comes from NavigationContext, not from props, so the page must
 * be rendered inside the provider to offer the way back.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../ui/Button';
import { TextView } from '../../ui/TextView';
import { palette } from '../../ui/theme/palette';
import { NavigationContext } from '../NavigationService';
import { initialRouteNames } from './routes';

interface Props {
  text: string;
  retry: () => void;
}

/**
 * Widened to plain strings, since includes would otherwise accept only the listed names, not any
 * routeName.
 */
const initialRoutes: readonly string[] = Object.values(initialRouteNames);

export function FailedPage({ text, retry }: Props) {
  const navigation = useContext(NavigationContext);
  // Without a provider, navigation may be null; the page then still offers the retry.
  const canLeave = navigation && !initialRoutes.includes(navigation.state.routeName);
  return (
    <View style={styles.page}>
      <TextView h2 align="center" accessibilityRole="header">
        Something went wrong
      </TextView>
      <TextView light align="center" mb={16}>
        {text}
      </TextView>
      <Button primary label="TRY AGAIN" onPress={retry} />
      {canLeave && <Button quaternary label="GO BACK" onPress={navigation.goBack} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: palette.background,
  },
});
