import { Pressable, StyleSheet, View } from 'react-native';

import { vsArrowIcons } from '../../imagesv2/squad/vsArrowIcons';
import { Icon } from '../Icon';
import { TextView } from '../TextView';
import { miscIcons } from '../theme/icons';
import { palette } from '../theme/palette';

interface AnnouncementBarProps {
  description: string;
  showAnnouncementModal?: () => void;
  infoicon?: boolean;
  /** Shows a link after the text: "Know more", or "Open" with `from="lineups"`. */
  icon?: boolean;
  from?: 'lineups';
}

const red = '#E95555';

export function AnnouncementBar(props: AnnouncementBarProps) {
  const { description, showAnnouncementModal, infoicon, icon, from } = props;
  return (
    <Pressable
      accessibilityRole={showAnnouncementModal ? 'button' : undefined}
      disabled={!showAnnouncementModal}
      onPress={showAnnouncementModal}
      style={styles.bar}
    >
      {infoicon && (
        <Icon name={miscIcons.exclamationFill} width={16} height={16} fillColor="#FFF" />
      )}
      <View style={styles.text}>
        <TextView extraSmallBold align="center" style={styles.dark}>
          {description}
        </TextView>
      </View>
      {icon && (
        <View style={styles.link}>
          <View style={styles.disc}>
            <Icon
              name={vsArrowIcons.arrowLeft}
              width={14}
              height={14}
              fillColor={red}
              style={{ transform: [{ rotate: from === 'lineups' ? '180deg' : '90deg' }] }}
            />
          </View>
          <TextView extraSmallBold fontSize={10} style={styles.dark}>
            {from === 'lineups' ? 'Open' : 'Know more'}
          </TextView>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingLeft: 16,
    paddingRight: 12,
    backgroundColor: red,
  },
  text: { flex: 1 },
  dark: { color: palette.ink },
  link: { alignItems: 'center', gap: 2 },
  disc: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: '#FFF',
  },
});
