import type { ImageSource } from 'expo-image';
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Icon } from '../../../../ui/Icon';
import { arrowIcons } from '../../../../ui/icons';
import { headingStyles, LeagueHeading } from './LeagueCategoryHeader';

interface AccordionSectionProps {
  title: string;
  subTitle?: string;
  image: ImageSource | number;
  /** Starts with its content in sight. */
  open?: boolean;
  backgroundColor?: string;
  children?: ReactNode;
}

const unfolds = {
  animationName: { from: { opacity: 0, transform: [{ translateY: -12 }] } },
  animationDuration: 200,
  animationTimingFunction: 'ease-out',
} as const;

const turns = { transitionProperty: 'transform', transitionDuration: 200 } as const;

/** A group of leagues that folds away under its header. */
export function AccordionSection(props: AccordionSectionProps) {
  const { title, subTitle, image, open = false, backgroundColor = '#2E3A57', children } = props;
  const [{ isOpen, isTouched }, setState] = useState({ isOpen: open, isTouched: false });
  const isStill = useReducedMotion();
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={title.trim()}
        aria-expanded={isOpen}
        onPress={() => setState({ isOpen: !isOpen, isTouched: true })}
        style={[headingStyles.card, { backgroundColor }]}
      >
        <LeagueHeading source={image} title={title} description={subTitle}>
          <Animated.View style={[styles.arrow, isOpen && styles.up, !isStill && turns]}>
            <Icon name={arrowIcons.arrowRight} width={20} height={20} />
          </Animated.View>
        </LeagueHeading>
      </Pressable>
      {isOpen && <Animated.View style={isTouched && !isStill && unfolds}>{children}</Animated.View>}
    </>
  );
}

const styles = StyleSheet.create({
  arrow: { transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '-90deg' }] },
});
