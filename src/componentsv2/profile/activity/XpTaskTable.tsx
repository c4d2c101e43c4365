import { StyleSheet, View } from 'react-native';

import type { XpTask } from '../../../core/records/social';
import { Button } from '../../../ui/Button';
import { usePending } from '../../../ui/hooks/usePending';
import { Icon } from '../../../ui/Icon';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { icons, miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { hasClaimedTasks, isClaimable, isExtraTask } from './tasks';

interface XpTaskTableProps {
  tasks: readonly XpTask[];
  onClaim: (task: XpTask) => unknown;
}

export function XpTaskTable({ tasks, onClaim }: XpTaskTableProps) {
  const isTicked = hasClaimedTasks(tasks);
  return (
    <View style={styles.table}>
      <View style={[styles.row, styles.head]}>
        <TextView extraSmall opacity={0.8} style={styles.name}>
          Task
        </TextView>
        <View style={styles.xp}>
          <SvgDrawing svg={icons.xpBadge} width={20} height={20} />
        </View>
        {isTicked && <View style={styles.tick} />}
      </View>
      {tasks.map((task, index) => {
        const shade = index % 2 === 0 ? palette.darkforeground : palette.lightforeground;
        const claim = () => onClaim(task);
        if (isExtraTask(task)) {
          return (
            isClaimable(task) && (
              <View key={task.id} style={[styles.row, styles.centred, { backgroundColor: shade }]}>
                <ClaimButton label={`CLAIM EXTRA ${task.xp}XP`} width={220} claim={claim} />
              </View>
            )
          );
        }
        return (
          <View key={task.id} style={[styles.row, { backgroundColor: shade }]}>
            <TextView truncate2 style={styles.name}>
              {task.name}
            </TextView>
            <View style={styles.xp}>
              {isClaimable(task) ? (
                <ClaimButton label={`CLAIM ${task.xp}XP`} claim={claim} />
              ) : (
                <TextView smallBold style={tabular}>
                  {task.xp}
                </TextView>
              )}
            </View>
            {isTicked && (
              <View style={styles.tick}>
                {task.xp_claimed && (
                  <Icon name={miscIcons.tickWhite} width={20} height={20} fillColor="#00CE22" />
                )}
              </View>
            )}
          </View>
        );
      })}
    </View>
  );
}

interface ClaimButtonProps {
  label: string;
  width?: number;
  claim: () => unknown;
}

function ClaimButton({ label, width, claim }: ClaimButtonProps) {
  const [isClaiming, start] = usePending(claim);
  return (
    <Button
      primary
      sm
      width={width ?? 'auto'}
      loading={isClaiming}
      accessibilityLabel={label}
      onPress={start}
      style={[styles.button, !!width && styles.wide]}
    >
      <TextView smallBold fontSize={width ? 14 : 12} style={tabular}>
        {label}
      </TextView>
    </Button>
  );
}

const styles = StyleSheet.create({
  table: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: palette.hairline,
    borderRadius: 12,
    borderTopLeftRadius: 0,
  },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  head: { minHeight: 36, backgroundColor: palette.lightforeground },
  centred: { justifyContent: 'center' },
  name: { flex: 1 },
  xp: { width: 100, alignItems: 'center' },
  tick: { width: 20, alignItems: 'center' },
  button: { paddingHorizontal: 12 },
  wide: { alignSelf: 'center' },
});
