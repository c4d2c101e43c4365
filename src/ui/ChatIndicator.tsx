import { View, type StyleProp, type ViewStyle } from 'react-native';

import { TextView } from './TextView';

interface ChatIndicatorProps {
  unreadChats?: number | null;
  customStyles?: StyleProp<ViewStyle>;
}

/** How many chats are unread. */
export function ChatIndicator({ unreadChats, customStyles }: ChatIndicatorProps) {
  if (typeof unreadChats !== 'number' || unreadChats < 0) return null;
  return (
    <View style={customStyles}>
      <TextView extraSmallBold align="center" style={{ color: '#000' }}>
        {unreadChats > 9 ? '10+' : unreadChats}
      </TextView>
    </View>
  );
}
