import BlobUtil from 'react-native-blob-util';

interface DownloadOptions {
  path: string;
  title: string;
  notification: boolean;
  mime?: string;
  description?: string;
}

/** Downloads a file with Android's download manager, which continues even if the app is closed. */
export function downloadWithManager(url: string, options: DownloadOptions) {
  // The download manager would crash the app.
  if (!/^https?:/i.test(url)) throw new Error('The address is not one of the web');
  return BlobUtil.config({
    addAndroidDownloads: { useDownloadManager: true, mediaScannable: true, ...options },
  }).fetch('GET', url);
}
