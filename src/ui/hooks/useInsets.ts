import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

export const noInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The space that the system bars cover. For modals, which extend behind them. */
export const useInsets = () => useContext(SafeAreaInsetsContext) ?? noInsets;
