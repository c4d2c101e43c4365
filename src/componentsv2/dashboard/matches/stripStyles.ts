import { StyleSheet } from 'react-native';

/** These cards fill the width of any phone. The others are rendered after the first paint. */
export const initialCardCount = 3;

export const stripStyles = StyleSheet.create({
  strip: { flexGrow: 0 },
  cards: { gap: 10, paddingHorizontal: 16 },
});
