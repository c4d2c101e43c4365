import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

export const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** What the system's bars cover, for windows over the screen, which reach under them. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? noInsets;
