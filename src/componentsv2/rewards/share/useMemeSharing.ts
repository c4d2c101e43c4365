import { useRef, useState } from 'react';

import { callAllEvents } from '../../../core/analytics';
import { toDataUri } from '../../../core/dataUri';
import type { Id } from '../../../core/records/id';
import type { InfluencerPost } from '../../../core/records/social';
import { sharePages } from '../../../core/webSite';
import { clipboard } from '../../../platform/clipboard';
import { device } from '../../../platform/device';
import { files } from '../../../platform/files';
import type { PictureDownload } from '../../../platform/files/types';
import { share } from '../../../platform/share';
import { useIfFocused } from '../../../ui/hooks/useIfFocused';
import { useTimedFlag } from '../../../ui/hooks/useTimedFlag';
import { requestPicturesPermission } from '../../../ui/permissions/requestWriteExternalStoragePermission';
import { getMemeToShare } from './getMemeToShare';

export type Channel = 'facebook' | 'whatsapp' | 'twitter' | 'share' | 'download';
type Meme = ReturnType<typeof getMemeToShare>;

const title = 'Zorvani';
const TWITTER = 'com.twitter.android';
const CANCEL_INTERVAL = 3000;
const LOADING = 'Loading...';

const notices = {
  saved: { title: 'Download Complete', description: 'Please check the notification tray' },
  known: { title: 'Meme Download', description: 'Meme image already saved in gallery' },
};

const query = (values: Record<string, string>): string =>
  Object.entries(values)
    .filter(([, value]) => value)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');

/** The current download. All screens share it, since there is only one at a time. */
let download: PictureDownload | undefined;

async function tweet({ text, link }: Meme): Promise<void> {
  if (await share.isInstalled(TWITTER)) {
    await share.openIn('twitter', { title, message: text, url: link });
    return;
  }
  await device.openUrl(`${sharePages.twitter}?${query({ url: link, text, hashtags: title })}`);
}

/** Shares a meme with the user's referral link, or saves its image. */
export function useMemeSharing(userId: Id | undefined) {
  /** The text of the download overlay. Empty if no download is in progress. */
  const [progress, setProgress] = useState('');
  /** True once the image is saved: there is nothing left to cancel. */
  const [isComplete, setComplete] = useState(false);
  const [notice, setNotice] = useState(notices.saved);
  const noticeTime = useTimedFlag(3000);
  const cancelledAt = useRef(-Infinity);
  const [ifFocused, cancelPending] = useIfFocused();

  /** Returns the path of the image. Downloads it if necessary. */
  async function getPicture({ url, fileName }: Meme, channel: Channel) {
    const savedPath = await files.findPicture(fileName);
    if (savedPath) return { path: savedPath, isNew: false };
    setComplete(false);
    setProgress('Your meme image is downloading');
    download = files.savePicture(url, fileName, { isNotified: channel === 'download' });
    const path = await download.done;
    download = undefined;
    setComplete(true);
    setProgress('Download Complete');
    return { path, isNew: true };
  }

  async function openShareApp(meme: Meme, channel: Channel, picture: string) {
    callAllEvents('glimmo_meme_share', userId, { type: channel });
    if (channel === 'twitter') return tweet(meme);
    if (channel === 'share') return share.open({ title, message: `${meme.text} ${meme.link}` });
    const url = toDataUri(picture, meme.format);
    await share.openIn('whatsapp', { title, message: meme.message, url });
  }

  async function copyMessage(meme: Meme, isNew: boolean) {
    await clipboard.setText(meme.message);
    setNotice(isNew ? notices.saved : notices.known);
    noticeTime.begin();
  }

  async function send(meme: Meme, channel: Channel) {
    cancelPending();
    if (channel === 'facebook') {
      callAllEvents('glimmo_meme_share', userId, { type: channel });
      const parameters = query({ u: meme.link, quote: meme.text });
      await device.openUrl(`${sharePages.facebook}?${parameters}`);
      return;
    }
    // No other app opens if the user has left the screen.
    const finish = ifFocused((isNew: boolean, picture: string) => {
      const sharing =
        channel === 'download' ? copyMessage(meme, isNew) : openShareApp(meme, channel, picture);
      sharing.catch(() => {});
    });
    if (!(await requestPicturesPermission())) return;
    if (channel === 'download') callAllEvents('glimmo_meme_download', userId, { url: meme.url });
    const { path, isNew } = await getPicture(meme, channel);
    if (!isNew) setProgress(LOADING);
    const picture = channel === 'whatsapp' ? await files.readBase64(path) : '';
    setProgress('');
    finish(isNew, picture);
  }

  return {
    progress,
    canCancel: !isComplete && progress !== LOADING,
    notice: noticeTime.isOn ? notice : undefined,
    hideNotice: noticeTime.end,

    shareMeme: (post: InfluencerPost | undefined, channel: Channel): void => {
      if (!post) return;
      send(getMemeToShare(post), channel).catch(() => {
        setProgress('');
        noticeTime.end();
      });
    },
    cancel: () => {
      const now = performance.now();
      if (isComplete || now - cancelledAt.current < CANCEL_INTERVAL) return;
      cancelledAt.current = now;
      noticeTime.end();
      setProgress('');
      download?.cancel();
    },
    /** Call this when another card is on top. */
    resetProgress: () => {
      setComplete(false);
      noticeTime.end();
    },
  };
}
