import { StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import type { League } from '../../../core/records/league';
import { store } from '../../../core/store';
import { clipboard } from '../../../platform/clipboard';
import { share } from '../../../platform/share';
import { Button } from '../../../ui/Button';
import { usePending } from '../../../ui/hooks/usePending';
import { useTimedFlag } from '../../../ui/hooks/useTimedFlag';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { formatInviteMessage } from './invitation';

async function shareCode(league: League): Promise<void> {
  const { userReducer, leaguesReducer } = store.getState();
  const { title, message: text } = userReducer.userData.share_template?.league_invite ?? {};
  if (!text) return;
  const matchName = leaguesReducer.matchData[league.match_id ?? '']?.name;
  // The user may close the share dialog, which is not an error.
  await share
    .open({ title, message: formatInviteMessage(text, league, matchName) })
    .catch(() => {});
}

export function LeagueCodeCard({ league }: { league: League }) {
  const { referral_code: code = '' } = league;
  const copied = useTimedFlag(2000);
  const [isSharing, shareLeague] = usePending(() => shareCode(league));

  const copy = async () => {
    await clipboard.setText(code);
    copied.begin();
  };
  return (
    <View style={styles.place}>
      <LinearGradient colors={['#2f3fb0', '#1b2c63']} style={styles.card}>
        <TextView extraSmallLight>League code to challenge your rivals is</TextView>
        <View style={styles.row}>
          <TextView selectable fontSize={24} h2 truncate>
            {code}
          </TextView>
          <IconButton
            accessibilityLabel="Copy the code"
            width={33}
            height={33}
            onPress={() => void copy().catch(() => {})}
          >
            <Icon name={icons.copy} width={20} height={20} />
          </IconButton>
        </View>
        {copied.isOn && (
          <TextView extraSmall style={styles.copied}>
            Copied
          </TextView>
        )}
      </LinearGradient>
      <Button
        secondary
        sm
        enablethrottle
        loading={isSharing}
        style={styles.button}
        label="SHARE THE CODE"
        onPress={shareLeague}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', margin: 16 },
  card: {
    width: '100%',
    height: 116,
    alignItems: 'center',
    overflow: 'hidden',
    paddingTop: 12,
    borderRadius: 12,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 2, paddingHorizontal: 16 },
  copied: { color: palette.secondary },
  button: { width: '70%', height: 44, marginTop: -22 },
});
