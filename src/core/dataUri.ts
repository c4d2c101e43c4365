import { files } from '../platform/files';

/** Phones don't know the type "image/jpg". */
export const toDataUri = (base64: string, extension = 'jpeg'): string =>
  `data:image/${/^jpg$/i.test(extension) ? 'jpeg' : extension};base64,${base64}`;

/** Returns undefined if the image cannot be loaded. */
export async function loadAsDataUri(url?: string): Promise<string | undefined> {
  if (!url) return undefined;
  const extension = url.slice(url.lastIndexOf('.') + 1);
  return files.readBase64(url).then(
    (content) => toDataUri(content, extension),
    () => undefined,
  );
}
