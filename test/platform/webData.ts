/**
 * A bare mock: it records calls but clears nothing.
 */
export const clearWebData = jest.fn<void, []>();
