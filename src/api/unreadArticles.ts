import * as t from '../core/actionTypes';
import { ACADEMY_UNREAD_COUNT } from '../core/endpoints';
import type { Id } from '../core/records/id';
import type { Thunk } from '../core/store';
import { createLatestIdGuard } from './http/latestIdGuard';
import { appendEncoded, get, thunk } from './http/request';

const articlesGuard = createLatestIdGuard();

export const getunreadAcademyArticles = (matchId: Id): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const setCount = (unreadArticles?: number) =>
      dispatch({ type: t.UNREAD_ARTICLES_COUNT, unreadArticles });
    const isCurrent = articlesGuard(matchId, () => setCount(0));
    const response = await get<{ unreadArticles?: number } | undefined>(
      appendEncoded(ACADEMY_UNREAD_COUNT, matchId),
    );
    if (isCurrent()) setCount(response.failed || !response.data ? 0 : response.data.unreadArticles);
    return !response.failed;
  });
