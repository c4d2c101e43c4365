import { giphyKey, servers } from '../../core/config';
import { externalHttp } from '../http/client';

/** An animated image, and its first frame. */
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

const parseOrigin = (url: string) => /^(https?:)\/\/([\w.:-]+)\//i.exec(`${url}/`) ?? [];

/**
 * True if the URL belongs to the GIF service, which hosts its images on other subdomains. Images
 * from other hosts would reveal to strangers who reads the message.
 */
export function isGifServiceUrl(url: string, service = servers.gifs.url): boolean {
  const [, scheme, host = ''] = parseOrigin(url.toLowerCase());
  const [, ownScheme, ownHost = ''] = parseOrigin(service.toLowerCase());
  const domain =
    ownHost.split('.').length > 2 ? ownHost.slice(ownHost.indexOf('.')) : `.${ownHost}`;
  return scheme === ownScheme && (host === ownHost || host.endsWith(domain));
}

/**
 * Returns GIFs and then stickers for the search text, or popular ones without a text. Throws if one
 * of the two requests fails.
 */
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
