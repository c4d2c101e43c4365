import { USER_BASE_URL } from '../core/endpoints';
import type { AcademyArticle, ArticlePage } from '../core/records/academy';
import type { Id } from '../core/records/id';
import { withTimeout } from '../core/withTimeout';
import { SessionEnded } from './http/client';
import {
  appendEncoded,
  get,
  getOrDefault,
  post,
  requestConfigs,
  type ApiResponse,
} from './http/request';
import { isRefusal } from './lostResponses';
import { pauseUntilConnected } from './pause';

/* The academy's requests belong to its screens, which keep the answers: the store knows only how many articles are new. */

const ARTICLES = `${USER_BASE_URL}/article`;
const options = { config: requestConfigs.uncredentialed };

/** Whoever has signed out meanwhile hears nothing. */
async function catchSessionEnd<T>(response: Promise<ApiResponse<T>>): Promise<ApiResponse<T>> {
  try {
    return await response;
  } catch (fault) {
    if (fault instanceof SessionEnded) return { ok: false, failed: true };
    throw fault;
  }
}

async function loadArticles(address: string, matchId?: Id): Promise<AcademyArticle[] | undefined> {
  // A message may open these screens without a match.
  if (matchId === undefined) return [];
  const response = await catchSessionEnd(
    getOrDefault<{ articles?: AcademyArticle[] }>(appendEncoded(address, matchId), {}, options),
  );
  return response.failed ? undefined : (response.data.articles ?? []);
}

/** What there is to read about a match; nothing when nobody answers. */
export const getArticles = (matchId: Id) => loadArticles(`${ARTICLES}?matchId=`, matchId);

/** What the user has shared for it. */
export const getOwnArticles = (matchId?: Id) =>
  loadArticles(`${ARTICLES}/current-user?matchId=`, matchId);

/** What the page of a link says of itself: null where it cannot be read, undefined where nobody answers. */
export async function getLinkMetadata(
  link: string,
): Promise<Pick<ArticlePage, 'title' | 'thumbnail'> | null | undefined> {
  const response = await catchSessionEnd(
    get<ArticlePage>(appendEncoded(`${ARTICLES}/link-metadata?link=`, link), options),
  );
  if (response.failed) return response.status === undefined ? undefined : null;
  return response.data || null;
}

/** Whether the user has shared a link for a match already; nothing when nobody answers. */
const isOwnLink = async (matchId: Id, link: string): Promise<boolean | undefined> =>
  (await getOwnArticles(matchId))?.some(({ json_data }) => json_data?.link === link);

/** A link is sent without knowing what was shared before, where that takes longer. */
const LIST_TIMEOUT = 5000;

/** Shares a link: "refused" when the server does not take it, "unsent" when nobody knows. */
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
  // Where no answer came, it may have arrived all the same: a second try would be refused.
  await pauseUntilConnected(500).catch(() => {});
  return wasShared === false && (await isOwnLink(matchId, link)) ? 'shared' : 'unsent';
}
