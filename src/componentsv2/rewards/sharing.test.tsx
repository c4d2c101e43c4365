import { act, fireEvent, screen } from '@testing-library/react-native';

import { openScreen } from '../../../test/openScreen';
import { clipboard } from '../../../test/platform/clipboard';
import { device } from '../../../test/platform/device';
import { files } from '../../../test/platform/files';
import { gallery } from '../../../test/platform/gallery';
import { permissions } from '../../../test/platform/permissions';
import { share } from '../../../test/platform/share';
import { webSite } from '../../core/webSite';

const message = '{{team_name}} plays. Do you? https://www.example/s3/{{team_name}}';
const post = { id: 7, url: 'https://files.example/memes/duck.jpg', message };
const text = 'AshaXI plays. Do you?';
const link = `${webSite}/refer?p_id=7&ref=AshaXI&pl=s3`;
const postInfluencerMeme = jest.fn(async (_picture: string) => {});

const open = () =>
  openScreen('ShareEarnPerqs', {
    user: { id: 5, team_name: 'AshaXI' },
    store: { socialReducer: { InfluncersPost: { posts: [post] } } },
    actions: { postInfluencerMeme } as never,
  });
const press = async (name: string) => {
  await act(async () => fireEvent.press(screen.getByRole('button', { name })));
};
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

beforeEach(async () => {
  jest.clearAllMocks();
  await open();
});
afterEach(() => jest.useRealTimers());

test('each network gets the meme in its own format', async () => {
  await press('Facebook');
  expect(permissions.request).not.toHaveBeenCalled();
  const quote = `u=${encodeURIComponent(link)}&quote=${encodeURIComponent(text)}`;
  expect(device.openUrl).toHaveBeenLastCalledWith(expect.stringMatching(/sharer\.php\?u=/));
  expect(device.openUrl.mock.lastCall![0].split('?')[1]).toBe(quote);

  await press('WhatsApp');
  expect(share.openIn).toHaveBeenLastCalledWith('whatsapp', {
    title: 'Zorvani',
    message: message.replaceAll('{{team_name}}', 'AshaXI'),
    url: 'data:image/jpeg;base64,c3RvcmVk',
  });
  await press('Twitter');
  const tweet = { title: 'Zorvani', message: text, url: link };
  expect(share.openIn).toHaveBeenLastCalledWith('twitter', tweet);
  share.isInstalled.mockResolvedValueOnce(false);
  await press('Twitter');
  expect(device.openUrl).toHaveBeenLastCalledWith(expect.stringMatching(/&hashtags=Zorvani$/));
  await press('Share');
  expect(share.open).toHaveBeenCalledWith({ title: 'Zorvani', message: `${text} ${link}` });
});

test.each([
  [32, 'WRITE_EXTERNAL_STORAGE'],
  [33, 'READ_MEDIA_IMAGES'],
])('on API level %i, nothing is saved without the permission %s', async (apiLevel, permission) => {
  device.apiLevel = apiLevel;
  permissions.request.mockResolvedValueOnce('denied');
  await press('Download');
  expect(permissions.request).toHaveBeenCalledWith(permission);
  expect(files.savePicture).not.toHaveBeenCalled();
});

test('a meme is saved once, and its message is copied', async () => {
  await press('Download');
  expect(files.savePicture).toHaveBeenCalledWith(post.url, 'memes_duck.jpg', { isNotified: true });
  screen.getByText('Download Complete');
  expect(await clipboard.getText()).toMatch(/^AshaXI plays.*AshaXI$/);
  files.findPicture.mockResolvedValueOnce('/pictures/memes_duck.jpg');
  await press('Download');
  screen.getByText('Meme image already saved in gallery');
  expect(files.savePicture).toHaveBeenCalledTimes(1);
});

test('a slow download can be cancelled', async () => {
  jest.useFakeTimers();
  let fail = (_error: Error) => {};
  const done = new Promise<string>((_, reject) => (fail = reject));
  files.savePicture.mockReturnValueOnce({ done, cancel: () => fail(new Error('canceled')) });
  await press('WhatsApp');
  expect(screen.queryByText('Your meme image is downloading')).toBeNull();
  await wait(600);
  screen.getByText('Your meme image is downloading');
  await press('Cancel');
  await wait(600);
  expect(screen.queryByText('Your meme image is downloading')).toBeNull();
  expect(share.openIn).not.toHaveBeenCalled();
});

test.each([
  ['of 3 MB', 4_000_000, 1],
  ['of more than 3 MB', 4_000_004, 0],
])('a meme %s with %i base64 characters is sent %i times', async (_size, letters, times) => {
  gallery.pick.mockResolvedValueOnce({ uri: 'file:///meme.jpg', base64: 'A'.repeat(letters) });
  await press('UPLOAD MEME');
  await press('Attach image file less than 3mb');
  expect(screen.queryAllByText('Maximum upload size is 3Mb')).toHaveLength(1 - times);
  await press('SUBMIT');
  // The sheet is still closing.
  await press('SUBMIT');
  expect(postInfluencerMeme).toHaveBeenCalledTimes(times);
});
