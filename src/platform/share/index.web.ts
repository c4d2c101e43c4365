import { clipboard } from '../clipboard';
import { device } from '../device';
import { dialogs } from '../dialogs';
import { sandboxUrl } from '../sandbox';
import type { Share, Shared, ShareTarget } from './types';

/** These pages accept text, but no images. */
const shareUrls: Record<ShareTarget, string> = {
  whatsapp: sandboxUrl ? `${sandboxUrl}/networks/whatsapp/send` : 'https://api.whatsapp.com/send',
  twitter: sandboxUrl
    ? `${sandboxUrl}/networks/twitter/intent/tweet`
    : 'https://twitter.com/intent/tweet',
};

export const share: Share = {
  open: async (shared) => {
    const data = await shareData(shared);
    // Some browsers have no share sheet, or accept no images in it.
    return 'share' in navigator && navigator.canShare(data)
      ? navigator.share(data)
      : offerToCopy(shared);
  },
  async openIn(target, { message, url = '' }) {
    const link = url.startsWith('data:') ? '' : ` ${url}`;
    await device.openUrl(`${shareUrls[target]}?text=${encodeURIComponent(message + link)}`);
  },
  isInstalled: async () => false,
};

async function shareData({ title, message, url }: Shared): Promise<ShareData> {
  if (!url?.startsWith('data:')) return { title, text: message, url };
  const picture = await (await fetch(url)).blob();
  const file = new File([picture], `picture.${picture.type.split('/')[1]}`, { type: picture.type });
  return { title, text: message, files: [file] };
}

function offerToCopy({ title = 'Share', message }: Shared): Promise<void> {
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
