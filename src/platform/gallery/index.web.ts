import type { CropOptions, Gallery, PickedPicture } from './types';

const QUALITY = 0.8;
/** In pixels, as on phones. */
const MAX_SIZE = 2048;

/** Browsers have no crop screen. Picked images stay whole, photos are cropped to their centre. */
export const gallery: Gallery = {
  async pick({ maxSize }) {
    const file = await chooseFile();
    return file && { ...(await cropCenter(file, { maxSize })), fileName: file.name };
  },
  async crop(uri, options) {
    const photo = await fetch(uri);
    return cropCenter(await photo.blob(), options);
  },
};

function chooseFile(): Promise<File | null> {
  return new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.onchange = () => resolve(input.files?.[0] ?? null);
    input.oncancel = () => resolve(null);
    input.click();
  });
}

function shrink({ width, height }: ImageBitmap, maxSize: number) {
  const scale = Math.min(1, maxSize / Math.max(width, height));
  return { width: Math.ceil(width * scale), height: Math.ceil(height * scale) };
}

async function cropCenter(picture: Blob, options: CropOptions): Promise<PickedPicture> {
  const bitmap = await createImageBitmap(picture);
  const { maxSize = MAX_SIZE, size = shrink(bitmap, maxSize) } = options;
  const { width, height } = size;
  // The largest part with this aspect ratio.
  const scale = Math.min(bitmap.width / width, bitmap.height / height);
  const [partWidth, partHeight] = [width * scale, height * scale];
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas
    .getContext('2d')
    ?.drawImage(
      bitmap,
      (bitmap.width - partWidth) / 2,
      (bitmap.height - partHeight) / 2,
      partWidth,
      partHeight,
      0,
      0,
      width,
      height,
    );
  bitmap.close();
  const uri = canvas.toDataURL('image/jpeg', QUALITY);
  return { uri, base64: uri.slice(uri.indexOf(',') + 1) };
}
