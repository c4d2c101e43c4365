import BlobUtil from 'react-native-blob-util';

interface DownloadOptions {
  path: string;
  title: string;
  notification: boolean;
  mime?: string;
  description?: string;
}

/** Loads a file with the phone's download manager, which goes on whatever becomes of the app. */
export function downloadWithManager(url: string, options: DownloadOptions) {
  // Any other address would close the app.
  if (!/^https?:/i.test(url)) throw new Error('The address is not one of the web');
  return BlobUtil.config({
    addAndroidDownloads: { useDownloadManager: true, mediaScannable: true, ...options },
  }).fetch('GET', url);
}
