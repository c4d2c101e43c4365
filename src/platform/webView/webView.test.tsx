import { render, screen } from '@testing-library/react-native';
import { WebView as NativeWebView } from 'react-native-webview';

import { device } from '../../../test/platform/device';
import { WebView } from './index';

jest.mock('../device', () => jest.requireActual('../../../test/platform/device'));

test('web pages load in the view, links to other apps open outside', () => {
  const mayLoad = (url: string) => !url.includes('outside');
  render(<WebView source={{ uri: 'https://pay.example' }} shouldLoad={mayLoad} />);
  const { onShouldStartLoadWithRequest: loads } = screen.UNSAFE_getByType(NativeWebView).props;
  const links = [
    'https://bank.example',
    'about:blank',
    'https://outside.example',
    'upi://pay?pa=a',
  ];
  expect(links.map((url) => loads?.({ url } as never))).toEqual([true, true, false, false]);
  expect(device.openUrl.mock.calls).toEqual([['upi://pay?pa=a']]);
});
