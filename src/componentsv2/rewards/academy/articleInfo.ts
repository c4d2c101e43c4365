import type { AcademyArticle } from '../../../core/records/academy';
import type { Id } from '../../../core/records/id';

/** The match's academy, or the user's own links. */
export type Place = 'academydashboard' | 'myacademy';

type Info =
  | { kind: 'sharer'; name: string; isOwn: boolean }
  | { kind: 'site'; domain: string }
  | { kind: 'space' | 'review' | 'none' };

/** Returns what the card shows above its title. */
export function getArticleInfo(article: AcademyArticle, from?: Place, userId?: Id): Info {
  const { added_by_name: name, added_by: sharer, json_data: page } = article;
  if (from === 'academydashboard') {
    if (name) {
      const isOwn = sharer !== undefined && String(sharer) === String(userId);
      return { kind: 'sharer', name: isOwn ? 'You' : name, isOwn };
    }
    return page?.domain ? { kind: 'site', domain: page.domain } : { kind: 'space' };
  }
  return { kind: from === 'myacademy' || (name && name !== 'You') ? 'review' : 'none' };
}
