interface Download {
  url: string;
  fileName: string;
  /** The app's own one for pictures unless told otherwise. */
  folder?: 'pictures' | 'downloads';
  mimeType: string;
  /** Shown in the notification that follows the download. */
  title: string;
  description: string;
}

/** A picture on its way to the phone's gallery. */
export interface PictureDownload {
  /** Resolves with where it lies. Nothing stays of a picture that fails or is cancelled. */
  readonly done: Promise<string>;
  cancel: () => void;
}

export interface Files {
  /** Resolves with where the file is. */
  download: (download: Download) => Promise<string>;
  /** Loads a picture that only the app needs into its cache, unless it lies there already. */
  cachePicture: (url: string, fileName: string) => Promise<void>;
  /** Where a picture lies in the phone's gallery, once all of it is there. */
  findPicture: (fileName: string) => Promise<string | undefined>;
  /** Puts a picture there. Where it is already on its way, that is what the caller gets. */
  savePicture: (
    url: string,
    fileName: string,
    options?: { isNotified?: boolean },
  ) => PictureDownload;
  /** Hands a file to the app that handles its kind; a package goes to the installer. */
  open: (path: string, mimeType: string) => Promise<void>;
  /** What a file holds, or a picture's address, in base64. Nothing of it stays on the phone. */
  readBase64: (address: string) => Promise<string>;
  /** In bytes. */
  getSize: (path: string) => Promise<number>;
  remove: (path: string) => Promise<void>;
}
