import type { Id } from './id';

/** What a page says of itself, and the operator of it. */
export interface ArticlePage {
  title?: string;
  link?: string;
  thumbnail?: string;
  /** The site that it stands on. */
  domain?: string;
  /** Why it was rejected. */
  reason?: string;
}

/** A link to an article or video about a match, which somebody has shared. */
export interface AcademyArticle {
  id?: Id;
  match_id?: Id;
  json_data?: ArticlePage;
  /** How often it has been read. */
  views?: number;
  added_by?: Id;
  added_by_name?: string;
  /** 0 until the user has opened it. */
  read?: number;
  /** "Approved" or "Rejected"; anything else while it is looked at. */
  status?: string;
  /** In Glimmo. */
  earnings?: number;
}
