import { StyleSheet } from 'react-native';

import { palette } from './palette';
import { TextView } from './TextView';

export const MissingPlayers = ({ count = 0 }: { count?: number }) =>
  count > 0 && (
    <TextView extraSmallBold truncate style={styles.warning}>
      {`${count} ${count === 1 ? 'player' : 'players'} not in lineup`}
    </TextView>
  );

const styles = StyleSheet.create({ warning: { color: palette.red } });
