import { View } from 'react-native';

import { useInsets } from './useInsets';

/** Stands in what lies along a page's lower edge, and carries its colour on behind the system's buttons. */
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
