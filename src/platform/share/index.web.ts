import { clipboard } from '../clipboard';
import { dialogs } from '../dialogs';
import type { Share, Shared } from './types';

export const share: Share = {
  open: async (shared) => {
    const data = await shareData(shared);
    // Not every browser has a share sheet, nor takes pictures in it.
    return 'share' in navigator && navigator.canShare(data) ? navigator.share(data) : copy(shared);
  },
};

async function shareData({ title, message, url }: Shared): Promise<ShareData> {
  if (!url?.startsWith('data:')) return { title, text: message, url };
  const picture = await (await fetch(url)).blob();
  const file = new File([picture], `picture.${picture.type.split('/')[1]}`, { type: picture.type });
  return { title, text: message, files: [file] };
}

function copy({ title = 'Share', message }: Shared): Promise<void> {
  return new Promise((resolve, reject) => {
    const cancel = () => reject(new Error('Nothing was shared'));
    dialogs.alert(
      title,
      message,
      [
        { text: 'Cancel', style: 'cancel', onPress: cancel },
        { text: 'Copy', onPress: () => clipboard.setText(message).then(resolve, reject) },
      ],
      { cancelable: true, onDismiss: cancel },
    );
  });
}
