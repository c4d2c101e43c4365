import type { User } from '../users/users';
import type { World } from '../world';
import { minute } from '../time';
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

declare module '../world' {
  interface World {
    readonly social: SocialWorld;
  }
}

/** What people have to do with each other, and what they earn beside the leagues. */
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
  /** How much XP everybody had a week before the world began. */
  readonly xpLastWeek = new Map<User, number>();
  readonly lobbies: Lobbies;
  private readonly clubPrizes: ClubPrizes;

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
    // Nobody was there to hear what has been said so far.
    this.chat.takeNewMessages();
  }

  /** Called before each request, so it has to be cheap. */
  catchUp(): void {
    this.lobbies.catchUp();
  }

  /** The operator pays what was earned beside the leagues once a minute. */
  private payBonuses(): void {
    this.levels.catchUp();
    this.clubPrizes.catchUp();
    this.world.agenda.add(this.world.now() + minute, () => this.payBonuses());
  }
}
