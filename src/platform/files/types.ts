export interface Download {
  url: string;
  fileName: string;
  /** The app's own one for pictures unless told otherwise. */
  folder?: 'pictures' | 'downloads';
  mimeType: string;
  /** Shown in the notification that follows the download. */
  title: string;
  description: string;
}

export interface Files {
  /** Resolves with where the file is. */
  download: (download: Download) => Promise<string>;
  /** Loads a picture into the app's own folder for pictures, unless it lies there already. */
  keepPicture: (url: string, fileName: string) => Promise<void>;
  /** Hands a file to the app that handles its kind; a package goes to the installer. */
  open: (path: string, mimeType: string) => Promise<void>;
  /** What a file holds, or a picture's address, in base64. Nothing of it stays on the phone. */
  readBase64: (address: string) => Promise<string>;
  /** In bytes. */
  size: (path: string) => Promise<number>;
  remove: (path: string) => Promise<void>;
}
