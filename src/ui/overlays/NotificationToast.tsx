import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import type { Navigation } from '../../shell/NavigationService';
import { useModalInsets } from '../hooks/useModalInsets';
import { useSlideInAndOut } from '../hooks/useSlideInAndOut';
import { Icon } from '../Icon';
import { TextView } from '../TextView';
import { icons } from '../theme/icons';
import { palette } from '../theme/palette';

interface NotificationToastProps {
  title?: string;
  body?: string;
  navigation?: Pick<Navigation, 'navigate'>;
  hideErrorMessage: () => void;
  getAge?: () => number;
}

export function NotificationToast(props: NotificationToastProps) {
  const { title, body, navigation, hideErrorMessage, getAge } = props;
  const { top } = useModalInsets();
  const sliding = useSlideInAndOut({
    from: -120,
    duration: 200,
    leaveAfter: 3000,
    endAfter: 5000,
    getAge,
    onEnd: hideErrorMessage,
  });
  return (
    <Animated.View role="alert" style={[styles.banner, { top: top + 8 }, sliding]}>
      <Pressable
        accessibilityRole="button"
        onPress={() => navigation?.navigate('Alerts')}
        style={styles.row}
      >
        <View style={styles.block}>
          <Image source={require('../../imagesv2/ui/notification.svg')} style={styles.picture} />
        </View>
        <View style={styles.texts}>
          <TextView h3 truncate mr={24}>
            {title}
          </TextView>
          <TextView small truncate2 opacity={0.8}>
            {body}
          </TextView>
        </View>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Close"
        hitSlop={16}
        onPress={() => hideErrorMessage()}
        style={styles.close}
      >
        <Icon name={icons.close} width={15} height={15} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    // Tooltips have 1600.
    zIndex: 1700,
    alignSelf: 'center',
    width: palette.windowWidth - 15,
    borderRadius: 3,
    backgroundColor: '#001E6C',
    boxShadow: '0 4px 12px rgba(0,0,0,0.4)',
  },
  row: { flexDirection: 'row' },
  block: {
    width: 60,
    height: 75,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 3,
    borderBottomLeftRadius: 3,
    backgroundColor: '#001756',
  },
  picture: { width: 45, height: 45 },
  texts: { width: palette.windowWidth - 85, justifyContent: 'center', paddingLeft: 10 },
  close: { position: 'absolute', top: 8, right: 8 },
});
