require('react-native-gesture-handler/jestSetup');

jest.mock('@shopify/flash-list', () => ({ FlashList: require('react-native').FlatList }));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
