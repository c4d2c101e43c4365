export interface CropOptions {
  /** The title of the crop screen, where the phone shows one. */
  title?: string;
  /** What the picture is cut to, in pixels. Without it the user chooses the shape. */
  size?: { width: number; height: number };
}

interface PickOptions extends CropOptions {
  /** The user cuts out a part of the picture. */
  crop: boolean;
}

export interface PickedPicture {
  uri: string;
  /** JPEG, without a data address's prefix. */
  base64: string;
  fileName?: string;
}

export interface Gallery {
  /** `null` when the user picks nothing. */
  pick: (options: PickOptions) => Promise<PickedPicture | null>;
  /** Lets the user cut out a part of a photo just taken; `null` when they turn back. */
  crop: (uri: string, options: CropOptions) => Promise<PickedPicture | null>;
}
