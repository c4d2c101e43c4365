import { Pressable, StyleSheet, Text, View } from 'react-native';

import type { BareScreenProps } from '../wrappers';

interface Props extends BareScreenProps<never> {
  text?: string;
}

/** Stands where a route has no screen of its own yet, or where its screen could not be loaded. */
export const PlainPage = ({ navigation, text = 'This page is on its way.' }: Props) => (
  <View style={styles.page}>
    <Text accessibilityRole="header" style={styles.title}>
      {navigation.state.routeName}
    </Text>
    <Text style={styles.text}>{text}</Text>
    <Pressable accessibilityRole="button" onPress={navigation.goBack} style={styles.back}>
      <Text style={styles.label}>Go back</Text>
    </Pressable>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  title: { color: '#fff', fontFamily: 'ProductSans-Bold', fontSize: 20 },
  text: {
    color: 'rgba(255,255,255,0.8)',
    fontFamily: 'ProductSans-Regular',
    fontSize: 14,
    marginTop: 8,
    textAlign: 'center',
  },
  back: {
    alignItems: 'center',
    backgroundColor: '#212940',
    borderRadius: 8,
    justifyContent: 'center',
    marginTop: 24,
    minHeight: 44,
    paddingHorizontal: 24,
  },
  label: { color: '#fff', fontFamily: 'ProductSans-Bold', fontSize: 16 },
});
