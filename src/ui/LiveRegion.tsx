import { View, type ViewProps } from 'react-native';

/**
 * Lets screen readers announce changes of its content. Render it before the content appears, since
 * they ignore a new region.
 */
export const LiveRegion = (props: ViewProps) => (
  // `collapsable` keeps Android from removing the view, and the region with it.
  <View accessibilityLiveRegion="polite" collapsable={false} {...props} />
);
