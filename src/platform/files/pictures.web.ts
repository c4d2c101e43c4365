import type { Files } from './types';

/** Pages cannot read downloaded files, so this keeps a second copy. */
const openPictureCache = () => caches.open('pictures');
const getCacheKey = (fileName: string) => `/pictures/${encodeURIComponent(fileName)}`;

export const findPicture: Files['findPicture'] = async (fileName) => {
  const picture = await (await openPictureCache()).match(getCacheKey(fileName));
  return picture && URL.createObjectURL(await picture.blob());
};

export const savePicture: Files['savePicture'] = (url, fileName) => {
  const controller = new AbortController();
  const download = async () => {
    const response = await fetch(url, { signal: controller.signal });
    if (!response.ok) throw new Error(`The server answered ${response.status}`);
    const picture = await response.blob();
    await (await openPictureCache()).put(getCacheKey(fileName), new Response(picture));
    const objectUrl = URL.createObjectURL(picture);
    Object.assign(document.createElement('a'), { href: objectUrl, download: fileName }).click();
    return objectUrl;
  };
  return { done: download(), cancel: () => controller.abort() };
};
