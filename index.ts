import { appStorage } from './src/core/storage/storage';
import { restoreNetworkGlobals } from './src/shell/networkGlobals';
import { runApp } from './src/shell/runApp';

// Loading the app creates the Redux store and the session, so it must only happen where the app
// runs.
runApp('Zorvani', () => {
  // Every request needs the session's tokens, so start reading them now.
  void appStorage.get('accesstoken');
  if (process.env.EXPO_PUBLIC_GALLERY === '1') {
    return (require('./src/dev/Gallery') as typeof import('./src/dev/Gallery')).Gallery;
  }
  const { default: AppRoot } = require('./src/shell/App') as typeof import('./src/shell/App');
  restoreNetworkGlobals();
  return AppRoot;
});
