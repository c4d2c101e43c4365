import { Dimensions, Platform } from 'react-native';

/**
 * Measured once: turning the phone or resizing the window changes no layout choice. On phones the app
 * stands upright and fills the screen, but a message may start it while the phone lies sideways.
 */
function measure() {
  if (Platform.OS === 'web') return Dimensions.get('window');
  const { width, height } = Dimensions.get('screen');
  return { width: Math.min(width, height), height: Math.max(width, height) };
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
  /** Cards, a step lighter than the ground, and the line that sets them off. */
  card: '#161F37',
  hairline: 'rgba(255, 255, 255, 0.08)',
  /** Lines between the parts of a page or a card. */
  divider: 'rgba(255, 255, 255, 0.12)',
  /** What belongs to the user, in a list of many people. */
  own: '#1B2C63',
  /** Text beside what matters more. */
  quiet: 'rgba(255, 255, 255, 0.6)',
  /** Questions that can be asked, and hints. */
  help: '#FEE646',
  /** Text on bright grounds. */
  ink: '#07003D',

  windowWidth: width,
  windowHeight: height,
  screenWidth: width,
  screenHeight: height,
} as const;
