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

/**
 * The browser decides where downloads are saved. The returned path is an object URL, which is valid
 * until the page is closed.
 */
export const files: Files = {
  async download({ url, fileName, mimeType }) {
    // No timeout: large files may take long.
    const path = URL.createObjectURL(await fetchFile(url, mimeType, fetch));
    click({ href: path, download: fileName });
    return path;
  },
  /** Loads the file into the browser's cache. */
  async cachePicture(url) {
    await fetchFile(url, '');
  },
  findPicture,
  savePicture,
  async open(path) {
    click({ href: path, target: '_blank' });
  },
  async readBase64(uri) {
    const bytes = new Uint8Array(await (await fetchFile(uri, '')).arrayBuffer());
    return btoa(bytes.reduce((text, byte) => text + String.fromCharCode(byte), ''));
  },
  /** Also accepts data URIs and object URLs. */
  async getSize(path) {
    return (await fetchFile(path, '')).size;
  },
  /** Browsers don't install APKs. */
  isOwnApk: async () => true,
  async remove(path) {
    URL.revokeObjectURL(path);
  },
};
