import { StyleSheet } from 'react-native';

import { card } from '../../../ui/card';

/** What all cards of the menu look like. */
export const menuCard = StyleSheet.create({
  box: { ...card, overflow: 'hidden', paddingHorizontal: 12 },
  pressed: { opacity: 0.7 },
});
