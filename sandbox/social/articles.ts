import type { LiveMatch } from '../matches/match';
import type { User } from '../users/users';
import { moveGlimmo } from '../wallet/bonuses';
import type { World } from '../world';
import { minute } from '../time';

const reviewTime = 10 * minute;
/** In Glimmo, for an approved link to one's own work. */
const earnings = 50;

export interface Article {
  readonly id: number;
  readonly match: LiveMatch;
  readonly by: User;
  readonly link: string;
  /** The user's own work, which earns something. */
  readonly isOwn: boolean;
  isApproved: boolean;
  readonly readers: Set<User>;
}

/** What a page says of itself. No page is fetched: its address has to do. */
export function metadataOf(world: World, link: string) {
  const { hostname, pathname } = new URL(link);
  const domain = hostname.replace(/^www\./, '');
  const page = pathname
    .split('/')
    .at(-1)!
    .replace(/\.\w+$/, '');
  const words = page.replace(/\W+/g, ' ').trim() || domain;
  const title = words.charAt(0).toUpperCase() + words.slice(1);
  return { title, thumbnail: world.file(`articles/${title}.png`), domain };
}

/** Links to match analysis that users share. Others see them once they have been reviewed. */
export class Articles {
  private readonly articles: Article[] = [];

  constructor(private readonly world: World) {}

  /** A link that was reviewed long ago. */
  publish(match: LiveMatch, by: User, link: string): void {
    this.add(match, by, link, false).isApproved = true;
  }

  /** Shares a link that still has to be reviewed. */
  share(match: LiveMatch, by: User, link: string, isOwn: boolean): void {
    const article = this.add(match, by, link, isOwn);
    this.world.agenda.add(this.world.now() + reviewTime, () => this.approve(article));
  }

  private add(match: LiveMatch, by: User, link: string, isOwn: boolean): Article {
    const id = this.world.nextId();
    const article = { id, match, by, link, isOwn, isApproved: false, readers: new Set<User>() };
    this.articles.push(article);
    return article;
  }

  private approve(article: Article): void {
    article.isApproved = true;
    if (!article.isOwn) return;
    moveGlimmo(this.world, article.by, earnings, 'Academy article');
  }

  get(id: number): Article | undefined {
    return this.articles.find((article) => article.id === id);
  }

  publishedFor(match: LiveMatch): Article[] {
    return this.articles.filter((article) => article.match === match && article.isApproved);
  }

  by(user: User, match: LiveMatch): Article[] {
    return this.articles.filter((article) => article.match === match && article.by === user);
  }

  recordFor(reader: User, article: Article) {
    const { id, match, by, link, isOwn, isApproved, readers } = article;
    return {
      id,
      match_id: match.id,
      json_data: { ...metadataOf(this.world, link), link },
      views: readers.size,
      added_by: by.id,
      added_by_name: by.teamName,
      read: readers.has(reader) ? 1 : 0,
      status: isApproved ? 'Approved' : 'In review',
      earnings: isOwn && isApproved ? earnings : 0,
    };
  }
}
