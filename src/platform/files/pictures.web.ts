import type { Files } from './types';

/** What was downloaded can't be found again from a page: it keeps a second one for itself. */
const kept = () => caches.open('pictures');
const keyOf = (fileName: string) => `/pictures/${encodeURIComponent(fileName)}`;

export const findPicture: Files['findPicture'] = async (fileName) => {
  const picture = await (await kept()).match(keyOf(fileName));
  return picture && URL.createObjectURL(await picture.blob());
};

export const savePicture: Files['savePicture'] = (url, fileName) => {
  const cancelling = new AbortController();
  const load = async () => {
    const response = await fetch(url, { signal: cancelling.signal });
    if (!response.ok) throw new Error(`The server answered ${response.status}`);
    const picture = await response.blob();
    await (await kept()).put(keyOf(fileName), new Response(picture));
    const address = URL.createObjectURL(picture);
    Object.assign(document.createElement('a'), { href: address, download: fileName }).click();
    return address;
  };
  return { done: load(), cancel: () => cancelling.abort() };
};
