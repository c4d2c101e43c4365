/** Gestures need no root of their own in a browser, and the app starts without their library. */
export { View as GestureRoot } from 'react-native';
