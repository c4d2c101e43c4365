import { files } from '../platform/files';

/**
 * A picture as an address that holds all of it; `ending` is that of its file. Phones know no "image/jpg":
 * such a picture would be shared without a kind.
 */
export const toDataUri = (base64: string, extension = 'jpeg'): string =>
  `data:image/${/^jpg$/i.test(extension) ? 'jpeg' : extension};base64,${base64}`;

/** The same for a picture that lies elsewhere, so that it can be shared; nothing where it cannot be had. */
export async function loadAsDataUri(url?: string): Promise<string | undefined> {
  if (!url) return undefined;
  const extension = url.slice(url.lastIndexOf('.') + 1);
  return files.readBase64(url).then(
    (content) => toDataUri(content, extension),
    () => undefined,
  );
}
