import { View } from 'react-native';

import { useInsets } from '../hooks/useInsets';

/** For an element at the bottom edge of a page: continues its colour behind the navigation bar. */
export const FooterBackground = ({ color }: { color: string }) => (
  <View
    style={{
      position: 'absolute',
      left: 0,
      right: 0,
      top: '100%',
      height: useInsets().bottom,
      backgroundColor: color,
    }}
  />
);
