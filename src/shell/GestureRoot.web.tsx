/** Browsers don't need the root view for gestures, so the app starts without that library. */
export { View as GestureRoot } from 'react-native';
