/*
 * Keeps uploaded pictures in memory, for as long as the `Uploads` object lives. `keep` decodes a
 * picture and stores it under a new name, by which `get` finds it again.
 */
import { refuse } from '../http';
import type { World } from '../world';

declare module '../world' {
  interface World {
    readonly uploads: Uploads;
  }
}

interface Upload {
  type: string;
  bytes: Buffer;
}

/** Images that users have uploaded. */
export class Uploads {
  private readonly files = new Map<string, Upload>();

  constructor(private readonly world: World) {}

  get(name: string): Upload | undefined {
    return this.files.get(name);
  }

  /** Accepts a data URL or plain base64. Returns the URL of the image. */
  keep(picture: string): string {
    const [, type = 'image/jpeg', data = ''] = read(picture);
    const bytes = Buffer.from(data, 'base64');
    // Unreadable input arrives here too, since its data defaults to an empty string.
    if (bytes.length === 0) return refuse(400, 'No picture', 'The picture could not be read.');
    // The subtype becomes the extension: `image/png` with id 12 gives `12.png`.
    const name = `${this.world.nextId()}.${type.split('/')[1]}`;
    this.files.set(name, { type, bytes });
    return this.world.file(`uploads/${name}`);
  }
}

/**
 * Returns match, type and data. Plain base64 has an undefined type, so that the caller's JPEG
 * default applies.
 */
const read = (picture: string): readonly (string | undefined)[] =>
  /^data:(image\/[a-z]+);base64,(.*)$/s.exec(picture) ??
  (/^[\w+/=\s]+$/.test(picture) ? [picture, undefined, picture] : []);
