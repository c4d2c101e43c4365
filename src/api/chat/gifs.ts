import { giphyKey, servers } from '../../core/config';
import { externalHttp } from '../http/client';

/** An animated picture of the GIF service, and its first frame. */
export interface Gif {
  url: string;
  still: string;
}

interface GifResponse {
  data?: {
    images?: {
      fixed_width_downsampled?: { url?: string };
      fixed_width_small_still?: { url?: string };
    };
  }[];
}

const parseOrigin = (address: string) => /^(https?:)\/\/([\w.:-]+)\//i.exec(`${address}/`) ?? [];

/**
 * Whether an address is one of the GIF service, whose pictures lie on hosts beside the one that is asked.
 * Any other would tell a stranger who reads his message.
 */
export function isGifServiceUrl(address: string, service = servers.gifs.url): boolean {
  const [, scheme, host = ''] = parseOrigin(address.toLowerCase());
  const [, ownScheme, ownHost = ''] = parseOrigin(service.toLowerCase());
  const domain =
    ownHost.split('.').length > 2 ? ownHost.slice(ownHost.indexOf('.')) : `.${ownHost}`;
  return scheme === ownScheme && (host === ownHost || host.endsWith(domain));
}

/** What fits a word, or what many send now: GIFs, then stickers. Fails when one of them does not come. */
export async function findGifs(searchText: string): Promise<Gif[]> {
  const [path, q] = searchText ? ['search', searchText] : ['trending', undefined];
  const params = { api_key: giphyKey, limit: 20, q };
  const responses = await Promise.all(
    ['gifs', 'stickers'].map((kind) =>
      externalHttp.get<GifResponse>(`${servers.gifs.url}/v1/${kind}/${path}`, { params }),
    ),
  );
  return responses
    .flatMap(({ data }) => data.data ?? [])
    .flatMap(({ images }) => {
      const url = images?.fixed_width_downsampled?.url;
      return url ? { url, still: images.fixed_width_small_still?.url ?? '' } : [];
    });
}
