import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { webView } from '../../../test/platform/webView';
import { reportArticleView } from '../../api/articleViews';
import { webSite } from '../../core/webSite';
import { dispatchBackPress } from '../../ui/useBackButton';

jest.mock('../../api/articleViews');

beforeEach(() => jest.clearAllMocks());

const faq = `${webSite}/faq?source=app`;
const open = (params: object) => openScreen('StaticWebView', { params, user: { id: 42 } });
const navigatePage = (url = faq, canGoBack = true) =>
  act(() => webView.props.onNavigate?.(url, { isLoading: false, canGoBack }));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test("the phone's button goes back page by page, the header's leaves at once", async () => {
  await open({ title: 'FAQ', webUrl: faq });
  expect(webView.props.source).toEqual({ uri: `${faq}&user_id=42` });
  navigatePage();
  act(() => void dispatchBackPress());
  expect(webView.goBack).toHaveBeenCalledTimes(1);
  expect(currentRoute().name).toBe('StaticWebView');
  press('Close');
  expect(currentRoute().name).toBe('MatchesList');
});

test.each(['games', 'nftglimmo'])('of "%s" nobody falls out by accident', async (from) => {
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
});

test('the NFT page closes what it has opened by itself', async () => {
  await open({ webUrl: faq, from: 'nftglimmo' });
  navigatePage(`${webSite}/nft-glimmo/close`);
  expect(webView.goBack).toHaveBeenCalledTimes(1);
});

test('an article counts its readers when it opens and with every page', async () => {
  await open({ title: 'Academy', webUrl: faq, from: 'academy', articleId: 7 });
  act(() => webView.props.onLoad?.());
  act(() => webView.props.onLoad?.());
  expect(jest.mocked(reportArticleView).mock.calls).toEqual([[7], [7], [7]]);
});

test('a page that could not be loaded is tried again', async () => {
  await open({ title: 'FAQ', webUrl: faq });
  act(() => webView.props.onError?.());
  press('TRY AGAIN');
  screen.getByRole('progressbar', { name: 'Loading' });
  await waitFor(() => expect(webView.reload).toHaveBeenCalled());
  act(() => webView.props.onLoad?.());
  expect(screen.queryByRole('progressbar', { name: 'Loading' })).toBeNull();
});
