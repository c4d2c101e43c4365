import { withTimeout } from '../core/async/withTimeout';
import { USER_BASE_URL } from '../core/endpoints';
import type { AcademyArticle, ArticlePage } from '../core/records/academy';
import type { Id } from '../core/records/id';
import { SessionEnded } from './http/client';
import { pauseUntilConnected } from './http/pause';
import {
  appendEncoded,
  get,
  getOrDefault,
  post,
  requestConfigs,
  type ApiResponse,
} from './http/request';
import { isRefusal } from './payments/lostResponses';

/**
 * The academy's screens keep these responses themselves. The Redux store contains only the number
 * of unread articles.
 */

const ARTICLES = `${USER_BASE_URL}/article`;
const options = { config: requestConfigs.uncredentialed };

/** Returns a failure if the user has logged out, instead of throwing. */
async function catchSessionEnd<T>(response: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  try {
    return await response;
  } catch (fault) {
    if (fault instanceof SessionEnded) return { ok: false, failed: true };
    throw fault;
  }
}

async function loadArticles(url: string, matchId?: Id): Promise<AcademyArticle[] | undefined> {
  // A push message may open these screens without a match.
  if (matchId === undefined) return [];
  const response = await catchSessionEnd(
    getOrDefault<{ articles?: AcademyArticle[] }>(appendEncoded(url, matchId), {}, options),
  );
  return response.failed ? undefined : (response.data.articles ?? []);
}

/** Loads the articles about a match. Returns undefined if the request failed. */
export const getArticles = (matchId: Id) => loadArticles(`${ARTICLES}?matchId=`, matchId);

/** Loads the articles that the user has shared for a match. */
export const getOwnArticles = (matchId?: Id) =>
  loadArticles(`${ARTICLES}/current-user?matchId=`, matchId);

/**
 * Loads the title and image of a linked page: null if it cannot be read, undefined without a
 * response.
 */
export async function getLinkMetadata(
  link: string,
): Promise<Pick<ArticlePage, 'title' | 'thumbnail'> | null | undefined> {
  const response = await catchSessionEnd(
    get<ArticlePage>(appendEncoded(`${ARTICLES}/link-metadata?link=`, link), options),
  );
  if (response.failed) return response.status === undefined ? undefined : null;
  return response.data || null;
}

/** True if the user has already shared the link for this match. Undefined if the request failed. */
const isOwnLink = async (matchId: Id, link: string): Promise<boolean | undefined> =>
  (await getOwnArticles(matchId))?.some(({ json_data }) => json_data?.link === link);

/** In ms. If the user's articles take longer to load, the link is sent without this check. */
const LIST_TIMEOUT = 5000;

/**
 * Shares a link. Returns "refused" if the server does not accept it, and "unsent" if the result is
 * unknown.
 */
export async function shareArticle(
  matchId: Id,
  link: string,
  isOwn: boolean,
): Promise<'shared' | 'refused' | 'unsent'> {
  const wasShared = await withTimeout(isOwnLink(matchId, link), LIST_TIMEOUT);
  const body = { matchId: String(matchId), link, ...(isOwn && { paid: true }) };
  const response = await catchSessionEnd(post(ARTICLES, body, options));
  if (!response.failed) return 'shared';
  if (isRefusal(response) || wasShared) return 'refused';
  // Without a response, the link may still have arrived. The server would refuse a second attempt.
  await pauseUntilConnected(500).catch(() => {});
  return wasShared === false && (await isOwnLink(matchId, link)) ? 'shared' : 'unsent';
}
