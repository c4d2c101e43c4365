export interface PickOptions {
  /** Title of the crop screen, where the phone shows one. */
  title?: string;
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
}
