export interface CropOptions {
  /** Title of the crop screen. Not all phones show it. */
  title?: string;
  /** In pixels. If missing, the user chooses the aspect ratio. */
  size?: { width: number; height: number };
  /** In pixels, for the longer side. The default keeps documents readable. */
  maxSize?: number;
}

interface PickOptions extends CropOptions {
  /** Opens the crop screen. */
  crop: boolean;
}

export interface PickedPicture {
  uri: string;
  /** JPEG, without the prefix of a data URI. */
  base64: string;
  fileName?: string;
}

export interface Gallery {
  /** Returns null if the user cancels. */
  pick: (options: PickOptions) => Promise<PickedPicture | null>;
  /** Opens the crop screen for a photo. Returns null if the user cancels. */
  crop: (uri: string, options: CropOptions) => Promise<PickedPicture | null>;
}
