import { servers } from '../../core/config';
import { formatClockTime } from '../../core/time';
import { dialogs } from '../../platform/dialogs';
import { files } from '../../platform/files';

const folder = `${servers.productionFiles.url}/androidapk`;
const mimeType = 'application/vnd.android.package-archive';

export const apkUrl = `${folder}/zorvani.apk`;
export const defaultUpdateImage = `${folder}/update-image/update1.91.png`;

/** Hands the package to the phone's installer, which checks whose it is. */
export const installApk = (path: string): void => void files.open(path, mimeType).catch(() => {});

/** Fetches the newest native package, answers where it lies and offers to install it. */
export async function downloadApk(): Promise<string> {
  const path = await files.download({
    // The time keeps caches from answering with an older one.
    url: `${apkUrl}?q=${formatClockTime(new Date())}`,
    fileName: `zorvani${1000 + Math.floor(Math.random() * 9000)}.apk`,
    mimeType,
    title: 'zorvani.apk',
    description: 'Downloading latest Zorvani update',
  });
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
