/** A page of the steps: one comes into view every so many points of scrolling. */
export const STEP = 350;

/** How far a step has moved by then: it waits for its turn, dips, and rises out of view. */
export const shiftOf = (step: number) => ({
  inputRange: [STEP * step - 1, STEP * step, STEP * step + 10, STEP * step + 348],
  outputRange: [0, 0, 10, -100],
  extrapolateLeft: 'clamp' as const,
});

/** How green its title is: it turns as the step comes into view, and back at once when it leaves. */
export const glowOf = (step: number) => ({
  inputRange: [STEP * step - 351, STEP * step, STEP * step + 150, STEP * step + 151],
  outputRange: [0, 1, 1, 0],
  extrapolate: 'clamp' as const,
});
