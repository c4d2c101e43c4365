/*
 * Builds the social part of a world and keeps it moving. The constructor creates the parts, fills
 * them with seed data, then brings them up to date. After that, lobbies catch up on request, while
 * bonuses run on the world's agenda, where each run books the next.
 */
import { minute } from '../time';
import type { User } from '../users/users';
import type { World } from '../world';
import { Articles } from './articles';
import { Challenges } from './challenges';
import { Chat } from './chat/chat';
import { Lobbies } from './chat/lobbies';
import { Checkins } from './checkins';
import { ClubPrizes } from './clubPrizes';
import { Clubs } from './clubs';
import { Goals } from './goals';
import { LevelRewards } from './levelRewards';
import { Notifications } from './notifications';
import { RewardStore } from './rewardStore';
import { Rivals } from './rivals';
import { seedSocial } from './seedSocial';
import { VoiceConnections } from './voiceRooms';

/**
 * Merges `social` into the `World` type. This has no effect at run time.
 */
declare module '../world' {
  interface World {
    readonly social: SocialWorld;
  }
}

/** Rivals, clubs, chats, and rewards outside of leagues. */
export class SocialWorld {
  readonly rivals: Rivals;
  readonly notifications: Notifications;
  readonly challenges: Challenges;
  readonly clubs: Clubs;
  readonly voiceConnections = new VoiceConnections();
  readonly chat: Chat;
  readonly goals: Goals;
  readonly checkins: Checkins;
  readonly levels: LevelRewards;
  readonly store: RewardStore;
  readonly articles: Articles;
  /** Each user's XP a week before the start of the world. */
  readonly xpLastWeek = new Map<User, number>();
  readonly lobbies: Lobbies;
  private readonly clubPrizes: ClubPrizes;

  /**
   * The order matters: `lobbies` is handed the finished `chat`, and `seedSocial` receives this
   * object, so all parts must exist by then. Messages that come up during seeding and the first
   * catch-up are taken out at the end, so later subscribers don't get them as new.
   */
  constructor(private readonly world: World) {
    this.rivals = new Rivals(world);
    this.notifications = new Notifications(world);
    this.challenges = new Challenges(world);
    this.clubs = new Clubs(world);
    this.chat = new Chat(world);
    this.goals = new Goals(world);
    this.checkins = new Checkins(world);
    this.levels = new LevelRewards(world);
    this.store = new RewardStore(world);
    this.articles = new Articles(world);
    this.lobbies = new Lobbies(world, this.chat);
    this.clubPrizes = new ClubPrizes(world);
    seedSocial(world, this);
    this.payBonuses();
    this.catchUp();
    // There are no subscribers yet.
    this.chat.takeNewMessages();
  }

  /** Runs before each request, so it must be fast. */
  catchUp(): void {
    this.lobbies.catchUp();
  }

  /** Pays bonuses for levels and clubs once a minute. */
  private payBonuses(): void {
    this.levels.catchUp();
    this.clubPrizes.catchUp();
    // Counts the minute from the world's clock at the end of this run. Since each run adds one
    // entry, calling the method from elsewhere too would start a second chain.
    this.world.agenda.add(this.world.now() + minute, () => this.payBonuses());
  }
}
