import type { ImageSource } from 'expo-image';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Icon } from '../../../../ui/Icon';
import { arrowIcons } from '../../../../ui/theme/icons';
import { headingStyles, LeagueHeading } from './LeagueCategoryHeader';

export interface AccordionSectionProps {
  title: string;
  subTitle?: string;
  image: ImageSource | number;
  backgroundColor?: string;
  open: boolean;
  onToggle: () => void;
}

const arrowTransition = { transitionProperty: 'transform', transitionDuration: 200 } as const;

/**
 * The header of a group of leagues that can be collapsed. The leagues are separate rows of the
 * list.
 */
export function AccordionSection(props: AccordionSectionProps) {
  const { title, subTitle, image, open, backgroundColor = '#2E3A57', onToggle } = props;
  const isReducedMotion = useReducedMotion();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title.trim()}
      aria-expanded={open}
      onPress={onToggle}
      style={[headingStyles.card, { backgroundColor }]}
    >
      <LeagueHeading source={image} title={title} description={subTitle}>
        <Animated.View
          style={[styles.arrow, open && styles.up, !isReducedMotion && arrowTransition]}
        >
          <Icon name={arrowIcons.arrowRight} width={20} height={20} />
        </Animated.View>
      </LeagueHeading>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  arrow: { transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '-90deg' }] },
});
