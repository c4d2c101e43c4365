import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Badge } from '../../../ui/Badge';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { ChatTime } from '../message/ChatTime';

interface ChatRowProps {
  picture: ReactNode;
  title?: string;
  titleColor?: string;
  /** Capitalizes the title. */
  isName?: boolean;
  /** Shown after the title, which is truncated first. */
  note?: ReactNode;
  at?: string;
  line?: string;
  isDimmed?: boolean;
  unread?: number;
  onPress: () => void;
}

export function ChatRow(props: ChatRowProps) {
  const {
    picture,
    title,
    titleColor,
    isName,
    note,
    at,
    line,
    isDimmed,
    unread = 0,
    onPress,
  } = props;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        unread > 0 ? styles.unread : styles.read,
        pressed && styles.pressed,
      ]}
    >
      {picture}
      <View style={styles.texts}>
        <View style={styles.line}>
          <View style={styles.title}>
            <TextView
              smallBold
              truncate
              textTransform={isName ? 'capitalize' : undefined}
              style={!!titleColor && { color: titleColor }}
            >
              {title}
            </TextView>
            {note}
          </View>
          <TextView extraSmall opacity={0.6}>
            <ChatTime at={at} />
          </TextView>
        </View>
        <View style={styles.line}>
          <View style={styles.message}>
            <TextView fontSize={13} truncate opacity={isDimmed ? 0.6 : 1}>
              {line}
            </TextView>
          </View>
          {unread > 0 && <Badge success count={unread} />}
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingLeft: 8,
    paddingRight: 12,
    borderWidth: 1,
    borderRadius: 12,
  },
  unread: { borderColor: palette.divider, backgroundColor: palette.darkforeground },
  read: { borderColor: 'transparent', backgroundColor: 'rgba(255, 255, 255, 0.05)' },
  pressed: { backgroundColor: palette.emptyState },
  texts: { flex: 1, gap: 2 },
  line: { minHeight: 20, flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  message: { flex: 1 },
});
