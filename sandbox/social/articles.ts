import type { LiveMatch } from '../matches/match';
import { parseArticleUrl } from '../pages/urls';
import { minute } from '../time';
import type { User } from '../users/users';
import { changeGlimmo } from '../wallet/bonuses';
import type { World } from '../world';

const reviewTime = 10 * minute;
/** In Glimmo, for approved links to the user's own work. */
const earnings = 50;

interface SharedLink {
  readonly match: LiveMatch;
  readonly by: User;
  readonly link: string;
  readonly isOwn?: boolean;
  /** Found by the operator, so no user is named. */
  readonly isFound?: boolean;
  /** The number of views before the start of the world. */
  readonly earlierViews?: number;
}

interface Article extends SharedLink {
  readonly id: number;
  /** Undefined during the review. */
  verdict?: 'Approved' | 'Rejected';
  readonly readers: Set<User>;
}

/** Images by words in the title. */
const pictures: readonly [RegExp, string][] = [
  [/pitch|ground/i, 'pitch'],
  [/rain/i, 'rain'],
  [/watch|video|meetings|bowling/i, 'talk'],
  [/captain|players|numbers/i, 'chart'],
];

/** Derives title and image from the URL, since the sandbox cannot load real web sites. */
export function metadataOf(world: World, link: string) {
  const { hostname, pathname } = new URL(link);
  const domain = parseArticleUrl(world, link)?.domain ?? hostname.replace(/^www\./, '');
  const page = pathname
    .split('/')
    .at(-1)!
    .replace(/\.\w+$/, '');
  const words = page.replace(/\W+/g, ' ').trim() || domain;
  const title = words.charAt(0).toUpperCase() + words.slice(1);
  const picture = pictures.find(([subject]) => subject.test(title))?.[1];
  return { title, domain, thumbnail: picture && world.file(`pictures/article-${picture}.svg`) };
}

/** Links to match analysis. Other users see them after a review. */
export class Articles {
  private readonly articles: Article[] = [];

  constructor(private readonly world: World) {}

  /** Adds a link that was reviewed before the start of the world. */
  publish(shared: SharedLink, verdict: Article['verdict'] = 'Approved'): void {
    this.add(shared).verdict = verdict;
  }

  /** Adds a link and starts its review. */
  share(shared: SharedLink): void {
    const article = this.add(shared);
    this.world.agenda.add(this.world.now() + reviewTime, () => this.review(article));
  }

  has(match: LiveMatch, link: string): boolean {
    return this.articles.some((article) => article.match === match && article.link === link);
  }

  private add(shared: SharedLink): Article {
    const article = { ...shared, id: this.world.nextId(), readers: new Set<User>() };
    this.articles.push(article);
    return article;
  }

  private review(article: Article): void {
    article.verdict = this.world.settings.articles;
    if (!article.isOwn || article.verdict === 'Rejected') return;
    changeGlimmo(this.world, article.by, earnings, 'Academy article');
  }

  get(id: number): Article | undefined {
    return this.articles.find((article) => article.id === id);
  }

  publishedFor(match: LiveMatch): Article[] {
    return this.articles.filter(
      (article) => article.match === match && article.verdict === 'Approved',
    );
  }

  by(user: User, match: LiveMatch): Article[] {
    return this.articles.filter((article) => article.match === match && article.by === user);
  }

  /** Users don't have to read their own articles. */
  isReadBy(reader: User, { by, readers, isFound }: Article): boolean {
    return readers.has(reader) || (by === reader && !isFound);
  }

  recordFor(reader: User, article: Article) {
    const { id, match, by, link, isOwn, isFound, verdict, readers, earlierViews = 0 } = article;
    const reason = verdict === 'Rejected' ? 'Not about this match' : undefined;
    return {
      id,
      match_id: match.id,
      json_data: { ...metadataOf(this.world, link), link, reason },
      views: earlierViews + readers.size,
      ...(!isFound && { added_by: by.id, added_by_name: by.teamName }),
      read: this.isReadBy(reader, article) ? 1 : 0,
      status: verdict ?? 'In review',
      earnings: isOwn && verdict === 'Approved' ? earnings : 0,
    };
  }
}
