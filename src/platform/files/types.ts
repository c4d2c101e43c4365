interface Download {
  url: string;
  fileName: string;
  /** Defaults to "pictures". */
  folder?: 'pictures' | 'downloads';
  mimeType: string;
  /** Shown in the download's notification. */
  title: string;
  description: string;
}

export interface PictureDownload {
  /** Resolves with the file's path. Removes the incomplete file after a failure. */
  readonly done: Promise<string>;
  cancel: () => void;
}

export interface Files {
  /** Resolves with the file's path. */
  download: (download: Download) => Promise<string>;
  /** Loads an image into the app's cache, unless it is there already. */
  cachePicture: (url: string, fileName: string) => Promise<void>;
  /**
   * Returns the path of an image in the phone's gallery, or undefined if it is missing or
   * incomplete.
   */
  findPicture: (fileName: string) => Promise<string | undefined>;
  /**
   * Saves an image in the phone's gallery. If it is already being downloaded, returns that
   * download.
   */
  savePicture: (
    url: string,
    fileName: string,
    options?: { isNotified?: boolean },
  ) => PictureDownload;
  /** Opens a file in a suitable app. APKs open the installer. */
  open: (path: string, mimeType: string) => Promise<void>;
  /** Reads a file or a URL as base64, without saving it. */
  readBase64: (uri: string) => Promise<string>;
  /** In bytes. */
  getSize: (path: string) => Promise<number>;
  /** False for APKs of other apps, and for files that are no APK. */
  isOwnApk: (path: string) => Promise<boolean>;
  remove: (path: string) => Promise<void>;
}
