/** The height of a step, in points. The page snaps to it. */
export const STEP_HEIGHT = 350;

/** Moves a step while the page scrolls past it: 10 points down, then up. */
export const getStepOffset = (step: number) => ({
  inputRange: [
    STEP_HEIGHT * step - 1,
    STEP_HEIGHT * step,
    STEP_HEIGHT * step + 10,
    STEP_HEIGHT * step + 348,
  ],
  outputRange: [0, 0, 10, -100],
  extrapolateLeft: 'clamp' as const,
});

/** Fades in the green title while the step scrolls into view, and hides it when the step leaves. */
export const getTitleOpacity = (step: number) => ({
  inputRange: [
    STEP_HEIGHT * step - 351,
    STEP_HEIGHT * step,
    STEP_HEIGHT * step + 150,
    STEP_HEIGHT * step + 151,
  ],
  outputRange: [0, 1, 1, 0],
  extrapolate: 'clamp' as const,
});
