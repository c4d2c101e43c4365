import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { webView } from '../../../test/platform/webView';
import { reportArticleView } from '../../api/articleViews';
import { webSite } from '../../core/webSite';
import { dispatchBackPress } from '../../ui/hooks/useBackButton';

jest.mock('../../api/articleViews');

beforeEach(() => jest.clearAllMocks());

const faq = `${webSite}/faq?source=app`;
const open = (params: object) => openScreen('StaticWebView', { params, user: { id: 42 } });
const navigatePage = (url = faq, canGoBack = true) =>
  act(() => webView.props.onNavigate?.(url, { isLoading: false, canGoBack }));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test("the phone's button goes back one page, and the header's closes the screen", async () => {
  await open({ title: 'FAQ', webUrl: faq });
  expect(webView.props.source).toEqual({ uri: `${faq}&user_id=42` });
  navigatePage();
  act(() => void dispatchBackPress());
  expect(webView.goBack).toHaveBeenCalledTimes(1);
  expect(currentRoute().name).toBe('StaticWebView');
  press('Close');
  expect(currentRoute().name).toBe('MatchesList');
});

test.each(['games', 'nftglimmo'])(
  'leaving a page opened from "%s" has to be confirmed',
  async (from) => {
    await open({ title: 'Game', webUrl: faq, from });
    navigatePage();
    act(() => void dispatchBackPress());
    expect(webView.goBack).toHaveBeenCalledTimes(1);
    navigatePage(faq, false);
    act(() => void dispatchBackPress());
    press('NO');
    expect(currentRoute().name).toBe('StaticWebView');
    act(() => void dispatchBackPress());
    press('YES, GO BACK');
    expect(currentRoute().name).toBe('MatchesList');
  },
);

test('the web view goes back when the NFT page opens its "close" address', async () => {
  await open({ webUrl: faq, from: 'nftglimmo' });
  navigatePage(`${webSite}/nft-glimmo/close`);
  expect(webView.goBack).toHaveBeenCalledTimes(1);
});

test('an article view is reported on opening and on each page load', async () => {
  await open({ title: 'Academy', webUrl: faq, from: 'academy', articleId: 7 });
  act(() => webView.props.onLoad?.());
  act(() => webView.props.onLoad?.());
  expect(jest.mocked(reportArticleView).mock.calls).toEqual([[7], [7], [7]]);
});

test('a page that failed to load can be reloaded', async () => {
  await open({ title: 'FAQ', webUrl: faq });
  act(() => webView.props.onError?.());
  press('TRY AGAIN');
  screen.getByRole('progressbar', { name: 'Loading' });
  await waitFor(() => expect(webView.reload).toHaveBeenCalled());
  act(() => webView.props.onLoad?.());
  expect(screen.queryByRole('progressbar', { name: 'Loading' })).toBeNull();
});
