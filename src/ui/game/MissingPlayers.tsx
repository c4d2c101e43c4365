import { StyleSheet } from 'react-native';

import { TextView } from '../TextView';
import { palette } from '../theme/palette';

export const MissingPlayers = ({ count = 0 }: { count?: number }) =>
  count > 0 && (
    <TextView extraSmallBold truncate fontSize={fontSize} style={styles.warning}>
      {`${count} ${count === 1 ? 'player' : 'players'} not in lineup`}
    </TextView>
  );

/** Squad cards are narrow on small phones. */
const fontSize = palette.windowWidth < 360 ? 10 : 12;

const styles = StyleSheet.create({ warning: { color: palette.red } });
