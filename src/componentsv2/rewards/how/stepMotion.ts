/** The height of a step, in points. The page snaps to it. */
export const STEP = 350;

/** Moves a step while the page scrolls past it: 10 points down, then up. */
export const shiftOf = (step: number) => ({
  inputRange: [STEP * step - 1, STEP * step, STEP * step + 10, STEP * step + 348],
  outputRange: [0, 0, 10, -100],
  extrapolateLeft: 'clamp' as const,
});

/** Fades in the green title while the step scrolls into view, and hides it when the step leaves. */
export const glowOf = (step: number) => ({
  inputRange: [STEP * step - 351, STEP * step, STEP * step + 150, STEP * step + 151],
  outputRange: [0, 1, 1, 0],
  extrapolate: 'clamp' as const,
});
