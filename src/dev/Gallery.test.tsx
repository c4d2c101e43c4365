import { act, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { store } from '../core/store';
import { lists, pages } from './Gallery';

const metrics = {
  frame: { x: 0, y: 0, width: 360, height: 800 },
  insets: { top: 24, bottom: 0, left: 0, right: 0 },
};

test.each(Object.entries({ ...pages, ...lists }))(
  'the gallery page "%s" renders',
  async (_name, Page) => {
    render(
      <Provider store={store}>
        <SafeAreaProvider initialMetrics={metrics}>
          <Page />
        </SafeAreaProvider>
      </Provider>,
    );
    // Animations are loaded after the rest.
    await act(async () => {});
    expect(screen.root.children).not.toHaveLength(0);
  },
);
