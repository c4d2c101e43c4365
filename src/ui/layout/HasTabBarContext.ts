import { createContext } from 'react';

/**
 * True if the main tab bar is below the screen. The tab bar then leaves room for the navigation
 * bar.
 */
export const HasTabBarContext = createContext(false);
