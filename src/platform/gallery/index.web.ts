import type { Gallery, PickedPicture } from './types';

const QUALITY = 0.8;

/** A browser has no crop screen: the picture comes whole. */
export const gallery: Gallery = {
  async pick() {
    const file = await chooseFile();
    return file && readPicture(file);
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

async function readPicture(file: File): Promise<PickedPicture> {
  const bitmap = await createImageBitmap(file);
  const canvas = document.createElement('canvas');
  canvas.width = bitmap.width;
  canvas.height = bitmap.height;
  canvas.getContext('2d')?.drawImage(bitmap, 0, 0);
  bitmap.close();
  const uri = canvas.toDataURL('image/jpeg', QUALITY);
  return { uri, base64: uri.slice(uri.indexOf(',') + 1), fileName: file.name };
}
