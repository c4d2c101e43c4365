import type { Id } from './id';

/** Title, link, thumbnail and domain come from the web page, `reason` from the operator. */
export interface ArticlePage {
  title?: string;
  link?: string;
  thumbnail?: string;
  domain?: string;
  /** Why the operator has rejected the article. */
  reason?: string;
}

/** A link to an article or video about a match, shared by a user. */
export interface AcademyArticle {
  id?: Id;
  match_id?: Id;
  json_data?: ArticlePage;
  views?: number;
  added_by?: Id;
  added_by_name?: string;
  /** 0 until the user has opened it. */
  read?: number;
  /** "Approved" or "Rejected". Any other value means that it is being reviewed. */
  status?: string;
  /** In Glimmo. */
  earnings?: number;
}
