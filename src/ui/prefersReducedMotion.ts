import { AccessibilityInfo } from 'react-native';

let isReduced = false;
const update = (value: boolean) => {
  isReduced = value;
};
AccessibilityInfo.isReduceMotionEnabled().then(update, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', update);

/** True if the user has enabled reduced motion on the phone. */
export const prefersReducedMotion = (): boolean => isReduced;
