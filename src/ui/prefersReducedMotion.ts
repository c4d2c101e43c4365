import { AccessibilityInfo } from 'react-native';

let isWanted = false;
const note = (wanted: boolean) => {
  isWanted = wanted;
};
AccessibilityInfo.isReduceMotionEnabled().then(note, () => {});
AccessibilityInfo.addEventListener('reduceMotionChanged', note);

/** Whether the phone's owner asks for less motion. */
export const prefersReducedMotion = (): boolean => isWanted;
