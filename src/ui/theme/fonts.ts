import { loadAsync, useFonts } from 'expo-font';
import type { TextStyle } from 'react-native';

export const regular = 'ProductSans-Regular';
export const bold = 'ProductSans-Bold';

/** For numbers that change or are aligned in columns: gives all digits the same width. */
export const tabular: TextStyle = { fontVariant: ['tabular-nums'] };

const fontFiles = {
  [regular]: require('../../../assets/fonts/ProductSans-Regular.ttf'),
  [bold]: require('../../../assets/fonts/ProductSans-Bold.ttf'),
};

/** If they cannot be loaded, the system font is used. */
export const loadAppFonts = (): Promise<void> => loadAsync(fontFiles).catch(() => {});

/** True if the fonts are loaded or have failed to load. */
export function useAppFonts(): boolean {
  const [loaded, error] = useFonts(fontFiles);
  return loaded || error !== null;
}
