import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { TextView } from '../TextView';

interface ChatIndicatorProps {
  unreadChats?: number | null;
  customStyles?: StyleProp<ViewStyle>;
}

export function ChatIndicator({ unreadChats, customStyles }: ChatIndicatorProps) {
  if (typeof unreadChats !== 'number' || unreadChats < 0) return null;
  return (
    <View style={[styles.disc, customStyles]}>
      <TextView extraSmallBold align="center" style={{ color: '#000' }}>
        {unreadChats > 9 ? '10+' : unreadChats}
      </TextView>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    minWidth: 24,
    height: 24,
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#FFEE00',
  },
});
