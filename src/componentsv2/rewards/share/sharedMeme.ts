import { isPlaystoreBuild } from '../../../core/config';
import type { InfluencerPost } from '../../../core/records/social';
import { webSite } from '../../../core/webSite';

/** What comes after the last of these signs; all of a text without one. */
const after = (sign: string, text: string): string => text.slice(text.lastIndexOf(sign) + 1);

/** What of a meme goes to each network. */
export function sharedMeme({ id, url = '', message = '' }: InfluencerPost) {
  const link = /https?:\/\/\S*/i.exec(message)?.[0] ?? '';
  const referral = link && after('/', link);
  const build = isPlaystoreBuild ? 'ps' : 's3';
  return {
    message,
    /** Its first line that stands before a link or at the end. */
    text: /.*?(?=\shttps?:\/\/|$)/i.exec(message)?.[0] ?? '',
    /** Tells the web site which meme and whose friend brought somebody. */
    link: `${webSite}/refer?p_id=${id}&ref=${referral}&pl=${build}`,
    url,
    fileName: `memes_${after('/', url)}`,
    format: after('.', url),
  };
}
