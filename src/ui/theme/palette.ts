import { Dimensions, Platform } from 'react-native';

/**
 * Measured once, since the layout does not react to rotation or resizing. On phones, the app is
 * always in portrait and fills the screen, but a notification may start it while the phone is in
 * landscape.
 */
function measure() {
  if (Platform.OS === 'web') return Dimensions.get('window');
  const { width, height } = Dimensions.get('screen');
  const shorter = Math.min(width, height);
  // Tablets and unfolded phones also show the app in landscape. There, it is as wide as a narrow
  // phone, so that it still fits when the phone is folded, or beside another app.
  if (shorter >= 600) return { width: 360, height: shorter };
  return { width: shorter, height: Math.max(width, height) };
}

const { width, height } = measure();

export const palette = {
  primary: '#0041FF',
  secondary: '#00CE22',
  background: '#0e1527',
  modalBackground: '#051026',
  lightforeground: '#212940',
  darkforeground: '#0F1629',
  darkred: '#DA572F',
  red: '#F96E6E',
  yellow: '#fed301',
  emptyState: '#25355F',
  buttonGreen: '#17BE1B',
  superSubOrange: '#F8AA1F',
  /** Cards, which are slightly lighter than the background, and their border. */
  card: '#161F37',
  hairline: 'rgba(255, 255, 255, 0.08)',
  /** Lines between the parts of a page or a card. */
  divider: 'rgba(255, 255, 255, 0.12)',
  /** Highlights the user's own entry in a list. */
  own: '#1B2C63',
  /** Secondary text. */
  quiet: 'rgba(255, 255, 255, 0.6)',
  /** Help buttons and tooltips. */
  help: '#FEE646',
  /** Text on bright backgrounds. */
  ink: '#07003D',

  windowWidth: width,
  windowHeight: height,
  screenWidth: width,
  screenHeight: height,
} as const;
