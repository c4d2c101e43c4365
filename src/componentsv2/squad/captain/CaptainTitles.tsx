import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { miscIcons } from '../../../ui/theme/icons';
import { TalkBubble } from '../../../ui/tour/TalkBubble';
import { tableStyles } from '../picking/tableStyles';
import { useSquad } from '../selection/SquadContext';

/** The column that is being explained, or "help" for the first explanation of the supersub. */
export type Tip = keyof typeof tips | 'help';

interface CaptainTitlesProps {
  isImpact: boolean;
  tip?: Tip;
  setTip: (tip?: Tip) => void;
}

const tips = {
  superSub: {
    name: 'Supersub',
    text: ' will be swapped for the player with the fewest points in the final team',
    width: 220,
    right: 106,
  },
  captain: {
    name: '2x',
    text: 'Selected player points will be doubled',
    width: 230,
    right: 62,
  },
  viceCaptain: {
    name: '1.5x ',
    text: 'Selected player points will be increased by 1.5 times',
    width: 230,
    right: 18,
  },
};

const TIP_DURATION = 3000;

export function CaptainTitles({ isImpact, tip, setTip }: CaptainTitlesProps) {
  const hasRoles = useSquad(({ rules }) => rules.sport === 'cricket');
  const openTip = tip && tip !== 'help' ? tips[tip] : undefined;
  useEffect(() => {
    if (!openTip) return;
    const timer = setTimeout(() => setTip(undefined), TIP_DURATION);
    return () => clearTimeout(timer);
  }, [openTip, setTip]);

  const renderTitle = (column: keyof typeof tips) => (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`What is ${tips[column].name.trim()}?`}
      accessibilityHint={tips[column].text}
      hitSlop={{ top: 6, bottom: 6, left: 2, right: 2 }}
      onPress={() => setTip(tip === column ? undefined : column)}
      style={styles.choice}
    >
      {column === 'superSub' ? (
        <Icon name={miscIcons.swapMask} width={16} height={16} />
      ) : (
        <TextView extraSmallBold>{tips[column].name}</TextView>
      )}
    </Pressable>
  );

  return (
    <View style={[tableStyles.titles, styles.titles]}>
      <TextView extraSmall width={hasRoles ? 48 : 36} opacity={0.6}>
        Team
      </TextView>
      <TextView extraSmall opacity={0.6} style={tableStyles.name}>
        Player
      </TextView>
      <TextView extraSmall opacity={0.6} mr={8}>
        Points
      </TextView>
      {isImpact && renderTitle('superSub')}
      {renderTitle('captain')}
      {renderTitle('viceCaptain')}
      {openTip && (
        <View style={styles.tip}>
          <TalkBubble placement="top" width={openTip.width} arrow={{ right: openTip.right }}>
            <TextView small align="center" style={styles.text}>
              {openTip === tips.superSub && (
                <TextView smallBold style={styles.text}>
                  Supersub
                </TextView>
              )}
              {openTip.text}
            </TextView>
          </TalkBubble>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  titles: { zIndex: 1, gap: 4 },
  choice: { width: 40, height: 32, alignItems: 'center', justifyContent: 'center' },
  tip: { position: 'absolute', top: 38, right: 8, pointerEvents: 'none' },
  text: { color: '#000' },
});
