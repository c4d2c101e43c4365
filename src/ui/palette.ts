import { Dimensions } from 'react-native';

// Measured once: turning the phone or resizing the window changes no layout choice.
const window = Dimensions.get('window');
const screen = Dimensions.get('screen');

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

  windowWidth: window.width,
  windowHeight: window.height,
  screenWidth: screen.width,
  screenHeight: screen.height,
} as const;
