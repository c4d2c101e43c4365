import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { TeamLogo } from '../../../ui/game/TeamLogo';
import { Icon } from '../../../ui/Icon';
import { miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface TeamLogoWithTickProps {
  /** The accessibility label of the logo. */
  team?: string;
  uri?: string;
  isPicked: boolean;
}

const pop = {
  animationName: { from: { transform: [{ scale: 0 }] } },
  animationDuration: 150,
} as const;

export function TeamLogoWithTick({ team, uri, isPicked }: TeamLogoWithTickProps) {
  const isReducedMotion = useReducedMotion();
  return (
    <View>
      <View accessibilityLabel={team} collapsable={false}>
        <TeamLogo uri={uri} team={team} size={32} />
      </View>
      {isPicked && (
        <Animated.View style={[styles.tick, !isReducedMotion && pop]}>
          <Icon name={miscIcons.tickWhite} width={12} height={12} fillColor={palette.ink} />
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tick: {
    position: 'absolute',
    top: -4,
    right: -5,
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: '#FFF',
  },
});
