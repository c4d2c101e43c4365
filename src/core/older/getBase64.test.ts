import { getBase64 } from './getBase64';

/** Like the phone's `FileReader`, except that it cannot read empty files. */
class Reader {
  onload?: () => void;
  onerror?: () => void;
  result?: string;
  error?: Error;

  async readAsDataURL(file: Blob) {
    if (file.size === 0) {
      this.error = new Error('unreadable');
      this.onerror?.();
      return;
    }
    const bytes = Buffer.from(await file.arrayBuffer());
    this.result = `data:${file.type};base64,${bytes.toString('base64')}`;
    this.onload?.();
  }
}

test('a file is converted to a data URL, or the error of the reader is thrown', async () => {
  Object.assign(globalThis, { FileReader: Reader });
  const picture = new Blob(['abc'], { type: 'image/png' });
  await expect(getBase64(picture)).resolves.toBe('data:image/png;base64,YWJj');
  await expect(getBase64(new Blob())).rejects.toThrow('unreadable');
});
