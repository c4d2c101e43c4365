import { StyleSheet } from 'react-native';

/** What all cards of the menu look like. */
export const card = StyleSheet.create({
  box: {
    overflow: 'hidden',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.08)',
    borderRadius: 12,
    backgroundColor: '#161F37',
  },
  pressed: { opacity: 0.7 },
});
