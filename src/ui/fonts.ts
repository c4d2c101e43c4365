import { loadAsync, useFonts } from 'expo-font';
import type { TextStyle } from 'react-native';

export const regular = 'ProductSans-Regular';
export const bold = 'ProductSans-Bold';

/** For figures that change or stand in columns: all digits get the same width. */
export const tabular: TextStyle = { fontVariant: ['tabular-nums'] };

const fontFiles = {
  [regular]: require('../../assets/fonts/ProductSans-Regular.ttf'),
  [bold]: require('../../assets/fonts/ProductSans-Bold.ttf'),
};

/** Where they cannot be loaded, the phone's own font is used. */
export const loadAppFonts = (): Promise<void> => loadAsync(fontFiles).catch(() => {});

/** Whether text can be drawn as it should, or never will be. */
export function useAppFonts(): boolean {
  const [loaded, error] = useFonts(fontFiles);
  return loaded || error !== null;
}
