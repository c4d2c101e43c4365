import { isPlaystoreBuild } from '../../../core/config';
import type { InfluencerPost } from '../../../core/records/social';
import { webSite } from '../../../core/webSite';

/** Returns the text after the last `sign`, or the whole text if there is none. */
const after = (sign: string, text: string): string => text.slice(text.lastIndexOf(sign) + 1);

export function getMemeToShare({ id, url = '', message = '' }: InfluencerPost) {
  const link = /https?:\/\/\S*/i.exec(message)?.[0] ?? '';
  const referral = link && after('/', link);
  const build = isPlaystoreBuild ? 'ps' : 's3';
  return {
    message,
    /** The text in front of the link, from the same line. Without a link, the last line. */
    text: /.*?(?=\shttps?:\/\/|$)/i.exec(message)?.[0] ?? '',
    /** Tells the web site which meme was shared, and by which user. */
    link: `${webSite}/refer?p_id=${id}&ref=${referral}&pl=${build}`,
    url,
    fileName: `memes_${after('/', url)}`,
    format: after('.', url),
  };
}
