import { createContext } from 'react';

/** Whether the main tabs stand below the screen. They keep clear of the system's buttons for it. */
export const HasTabBarContext = createContext(false);
