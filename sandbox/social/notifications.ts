/*
 * Keeps notices in memory per `User` object: `add` completes the content with an id, a time and
 * the unread state, and `of` reads the list back.
 */
import type { User } from '../users/users';
import type { World } from '../world';

interface Notice {
  id: number;
  title: string;
  message: string;
  image?: string;
  read: boolean;
  createdAt: string;
}

/** The list of notifications in the app. */
export class Notifications {
  private readonly notices = new Map<User, Notice[]>();

  constructor(private readonly world: World) {}

  /** Newest first. */
  of(user: User): readonly Notice[] {
    return this.notices.get(user) ?? [];
  }

  add(user: User, content: Pick<Notice, 'title' | 'message' | 'image'>): void {
    const notice = {
      ...content,
      id: this.world.nextId(),
      read: false,
      createdAt: this.world.isoNow(),
    };
    // Builds a new array, so a list returned earlier doesn't grow, though both hold the same
    // notice objects.
    this.notices.set(user, [notice, ...this.of(user)]);
  }
}
