import { fetchWithTimeout } from '../fetchWithTimeout';
import { findPicture, savePicture } from './pictures';
import type { Files } from './types';

async function fetchFile(url: string, mimeType: string, request = fetchWithTimeout): Promise<Blob> {
  const response = await request(url);
  if (!response.ok) throw new Error(`The server answered ${response.status}`);
  return new Blob([await response.arrayBuffer()], { type: mimeType });
}

function click(link: Partial<HTMLAnchorElement>): void {
  Object.assign(document.createElement('a'), link).click();
}

/** Downloads go where the browser puts them; their path is an address that lives as long as the page. */
export const files: Files = {
  async download({ url, fileName, mimeType }) {
    // A browser, too, goes on with a download for as long as something comes.
    const path = URL.createObjectURL(await fetchFile(url, mimeType, fetch));
    click({ href: path, download: fileName });
    return path;
  },
  /** The browser's cache is that folder. */
  async cachePicture(url) {
    await fetchFile(url, '');
  },
  findPicture,
  savePicture,
  async open(path) {
    click({ href: path, target: '_blank' });
  },
  async readBase64(address) {
    const bytes = new Uint8Array(await (await fetchFile(address, '')).arrayBuffer());
    return btoa(bytes.reduce((text, byte) => text + String.fromCharCode(byte), ''));
  },
  /** Of a picture in an address of its own, it is that of the picture. */
  async getSize(path) {
    return (await fetchFile(path, '')).size;
  },
  async remove(path) {
    URL.revokeObjectURL(path);
  },
};
