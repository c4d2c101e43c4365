import { servers } from '../../core/config';
import { formatClockTime } from '../../core/format/time';
import { dialogs } from '../../platform/dialogs';
import { files } from '../../platform/files';

const folder = `${servers.productionFiles.url}/androidapk`;
const mimeType = 'application/vnd.android.package-archive';

export const apkUrl = `${folder}/zorvani.apk`;
export const defaultUpdateImage = `${folder}/update-image/update1.91.png`;

/** Opens the phone's installer. */
export const installApk = (path: string): void => void files.open(path, mimeType).catch(() => {});

/**
 * Downloads the latest APK and offers to install it. Returns the path of the file. Deletes the file
 * and throws if it is not this app: Android compares signatures only with the installed app of the
 * same name, and would install any other app.
 */
export async function downloadApk(): Promise<string> {
  const path = await files.download({
    // The time prevents caches from returning an older file.
    url: `${apkUrl}?q=${formatClockTime(new Date())}`,
    fileName: `zorvani${1000 + Math.floor(Math.random() * 9000)}.apk`,
    mimeType,
    title: 'zorvani.apk',
    description: 'Downloading latest Zorvani update',
  });
  if (!(await files.isOwnApk(path).catch(() => false))) {
    await files.remove(path).catch(() => {});
    throw new Error('The downloaded file is not this app.');
  }
  dialogs.alert(
    'Download Completed',
    'Please install the downloaded zorvani.apk file.',
    [
      { text: 'Cancel', style: 'cancel' },
      { text: 'Install', onPress: () => installApk(path) },
    ],
    { cancelable: true },
  );
  return path;
}
