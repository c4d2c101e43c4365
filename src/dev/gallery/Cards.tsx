import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';

import { icons } from '../../ui/theme/icons';
import { levelColors } from '../../ui/theme/levelColors';
import { palette } from '../../ui/theme/palette';
import {
  Badge,
  Button,
  CircularProgressBar,
  CountDown,
  DotIndicator,
  Icon,
  Jersey,
  ProfilePic,
  TextView,
} from '../../ui/UiKit';
import { sampleAvatar } from './sampleAvatar';

const now = Date.now();
const numbers = Array.from({ length: 200 }, (_, index) => index + 1);

/** As complex as the most complex cards of the app. */
const Card = ({ number }: { number: number }) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <DotIndicator customStyles={styles.dot} />
      <TextView extraSmallLight truncate style={styles.grows}>
        Match {number} · T20 Premier League
      </TextView>
      <CountDown matchDate={now + number * 60_000} secondsRequired />
    </View>
    <View style={styles.row}>
      <Jersey width={32} height={32} />
      <TextView h3 truncate style={styles.grows}>
        Chennai vs Mumbai
      </TextView>
      <ProfilePic
        md
        src={sampleAvatar}
        fillColor={levelColors[(number % 30) + 1]}
        userLevel={(number % 30) + 1}
      />
      <Badge count={number} danger />
    </View>
    <View style={styles.row}>
      <CircularProgressBar
        sqSize={32}
        strokeWidth={4}
        percentage={number / 2}
        rotation={270}
        stroke={palette.secondary}
        strokeOuter={palette.emptyState}
      />
      <TextView small truncate style={styles.grows}>
        {200 - number} places left
      </TextView>
      <Icon name={icons.infoIcon} width={20} height={20} mr={8} />
      <Button primary sm width={96} borderRadius={4}>
        <TextView btnLight fontSize={14}>
          ₹{number * 5}
        </TextView>
      </Button>
    </View>
  </View>
);

const BareView = () => <View style={styles.card} />;

export const Cards = () => (
  <FlashList data={numbers} renderItem={({ item }) => <Card number={item} />} />
);

/** Shows the cost of the list itself, without the content of its rows. */
export const BareViews = () => <FlashList data={numbers} renderItem={() => <BareView />} />;

const styles = StyleSheet.create({
  card: {
    height: 172,
    gap: 8,
    justifyContent: 'space-between',
    marginHorizontal: 12,
    marginBottom: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: palette.lightforeground,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grows: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: palette.secondary },
});
