import { USER_BASE_URL } from '../core/endpoints';
import type { Id } from '../core/records/id';
import { put } from './http/request';

/** Counts a reader. Ignores failures. */
export const reportArticleView = (articleId: Id): void =>
  void put(`${USER_BASE_URL}/article?articleId=`, { articleId: String(articleId) }).catch(() => {});
