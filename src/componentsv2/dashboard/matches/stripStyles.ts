import { StyleSheet } from 'react-native';

/** So many cards fill any phone's width. */
export const initialCardCount = 3;

/** A row of cards that is moved sideways. */
export const stripStyles = StyleSheet.create({
  strip: { flexGrow: 0 },
  cards: { gap: 10, paddingHorizontal: 16 },
});
