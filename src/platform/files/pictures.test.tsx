import { existsSync, mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import BlobUtil from 'react-native-blob-util';

import { files } from './index';
import { findPicture, savePicture } from './pictures';

const mockDownload = { succeed: () => {}, fail: (_error: Error) => {} };

/** Uses a real folder. The test decides when a download ends. */
jest.mock('react-native-blob-util', () => {
  const fs = jest.requireActual<typeof import('node:fs')>('node:fs');
  return {
    fs: {
      dirs: { CacheDir: jest.requireActual<typeof import('node:os')>('node:os').tmpdir() },
      exists: async (path: string) => fs.existsSync(path),
      unlink: async (path: string) => fs.rmSync(path),
    },
    config: () => ({
      fetch: () => {
        const download = new Promise<void>((succeed, fail) =>
          Object.assign(mockDownload, { succeed, fail }),
        );
        return Object.assign(download, { cancel: () => mockDownload.fail(new Error('canceled')) });
      },
    }),
  };
});

beforeEach(() => {
  Object.assign(BlobUtil.fs.dirs, { LegacyPictureDir: mkdtempSync(`${tmpdir()}/pictures-`) });
});

const startDownload = () => {
  const picture = savePicture('https://files.example/meme.png', 'meme.png');
  const path = `${BlobUtil.fs.dirs.LegacyPictureDir}/meme.png`;
  writeFileSync(path, 'half');
  return { picture, path };
};

test('an image is found only after its download is complete', async () => {
  const { picture, path } = startDownload();
  expect(await findPicture('meme.png')).toBeUndefined();
  expect(savePicture('https://files.example/meme.png', 'meme.png')).toBe(picture);
  mockDownload.succeed();
  expect(await picture.done).toBe(path);
  expect(await findPicture('meme.png')).toBe(path);
});

test('characters that the download manager would cut are replaced', async () => {
  const { done } = savePicture('https://files.example/my%20meme.png?v=2', 'my%20meme.png?v=2');
  mockDownload.succeed();
  const { pathname, href } = new URL(`file://${await done}`);
  expect(href).toMatch(/\/my_20meme\.png_v=2$/);
  expect(decodeURIComponent(pathname)).toBe(await done);
});

test('a cancelled download leaves no file', async () => {
  const { picture, path } = startDownload();
  picture.cancel();
  await expect(picture.done).rejects.toThrow('canceled');
  expect(existsSync(path)).toBe(false);
  expect(await findPicture('meme.png')).toBeUndefined();
});

test('a stalled download times out and leaves no file', async () => {
  jest.useFakeTimers();
  const path = `${tmpdir()}/stopped-${process.pid}.png`;
  const caching = files.cachePicture('https://files.example/a.png', `stopped-${process.pid}.png`);
  const rejection = expect(caching).rejects.toThrow('canceled');
  writeFileSync(path, 'half');
  await jest.advanceTimersByTimeAsync(30_000);
  await rejection;
  expect(existsSync(path)).toBe(false);
});
