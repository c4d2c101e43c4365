import { useFonts } from 'expo-font';
import type { TextStyle } from 'react-native';

export const regular = 'ProductSans-Regular';
export const bold = 'ProductSans-Bold';

/** For figures that change or stand in columns: all digits get the same width. */
export const tabular: TextStyle = { fontVariant: ['tabular-nums'] };

/** Whether text can be drawn: the app's faces are loaded, or the phone's own must do. */
export function useAppFonts(): boolean {
  const [loaded, error] = useFonts({
    [regular]: require('../../assets/fonts/ProductSans-Regular.ttf'),
    [bold]: require('../../assets/fonts/ProductSans-Bold.ttf'),
  });
  return loaded || error !== null;
}
