import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const update = (value: boolean) => {
  isReduced = value;
};
AccessibilityInfo.isReduceMotionEnabled().then(update, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', update);

export const prefersReducedMotion = (): boolean => isReduced;
