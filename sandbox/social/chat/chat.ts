import type { World } from '../../world';

/** A user of the chat server. `xp` contains the level. */
export interface ChatUser {
  readonly id: string;
  readonly userId: number;
  teamName: string;
  xp: number;
  profilePicture: string;
  lastActive: string;
  /** Can pin messages in lobbies. */
  isAdmin: boolean;
}

export interface Message {
  readonly id: string;
  readonly room: Room;
  /**
   * The room. Some of the coach's posts have an image URL here, or over and event, such as
   * "12.3&wicket".
   */
  readonly chatId: string;
  /** The room if `chatId` contains something else. */
  readonly commentryChatId: string | null;
  readonly senderId: number;
  readonly type: string;
  readonly feed_type: string | null;
  /** A function if the content changes: challenges contain the current state of their league. */
  readonly content: string | (() => string);
  readonly createdAt: string;
  /**
   * The id of the message that this one replies to. In the coach's posts, a link target, a video or
   * a team logo.
   */
  readonly replyTo: string | null;
  readonly pinComment: boolean;
  reactions: { userId: number; reactionId: number }[];
}

export type NewMessage = Pick<Message, 'senderId' | 'type' | 'content'> & Partial<Message>;

export class Room {
  readonly id: string;
  /** Oldest first. */
  messages: Message[] = [];
  /** The number of unread messages of each member. */
  readonly unread = new Map<number, number>();

  constructor(
    private readonly world: World,
    readonly chatId: string,
    private readonly onMessage: (message: Message) => void,
  ) {
    this.id = String(world.nextId());
  }

  join(...userIds: number[]): void {
    for (const id of userIds) if (!this.unread.has(id)) this.unread.set(id, 0);
  }

  add(sent: NewMessage): Message {
    const message: Message = {
      chatId: this.chatId,
      commentryChatId: null,
      feed_type: null,
      replyTo: null,
      pinComment: false,
      createdAt: this.world.isoNow(),
      ...sent,
      id: String(this.world.nextId()),
      room: this,
      reactions: [],
    };
    let place = this.messages.length;
    while (place > 0 && this.messages[place - 1]!.createdAt > message.createdAt) place--;
    this.messages.splice(place, 0, message);
    for (const [userId, count] of this.unread) {
      if (userId !== message.senderId) this.unread.set(userId, count + 1);
    }
    this.onMessage(message);
    return message;
  }

  /** Also reduces the number of unread messages where it was one of them. */
  remove(message: Message): void {
    for (const [userId, count] of this.unread) {
      const others = this.messages.filter(({ senderId }) => senderId !== userId);
      const place = others.indexOf(message);
      if (place >= 0 && place >= others.length - count) this.unread.set(userId, count - 1);
    }
    this.messages = this.messages.filter((other) => other !== message);
  }

  /** Newest first. */
  page(offset: number, limit: number): Message[] {
    const end = Math.max(0, this.messages.length - Math.max(0, offset));
    return this.messages.slice(Math.max(0, end - limit), end).reverse();
  }
}

/** The data of the chat server. It has its own users, which the app creates. */
export class Chat {
  private readonly users = new Map<number, ChatUser>();
  private readonly rooms = new Map<string, Room>();
  /** Not sent to subscribers yet. */
  private newMessages: Message[] = [];

  constructor(private readonly world: World) {}

  user(userId: number): ChatUser | undefined {
    return this.users.get(userId);
  }

  addUser(known: Omit<ChatUser, 'id' | 'isAdmin'>, isAdmin = false): ChatUser {
    const user = { ...known, id: `chat-${this.world.nextId()}`, isAdmin };
    this.users.set(user.userId, user);
    return user;
  }

  room(chatId: string): Room | undefined {
    return this.rooms.get(chatId);
  }

  /** Creates the room if it is new. */
  openRoom(chatId: string): Room {
    const room =
      this.rooms.get(chatId) ??
      new Room(this.world, chatId, (message) => this.newMessages.push(message));
    this.rooms.set(chatId, room);
    return room;
  }

  roomsOf(userId: number): Room[] {
    return [...this.rooms.values()].filter(({ unread }) => unread.has(userId));
  }

  message(id: string): Message | undefined {
    for (const { messages } of this.rooms.values()) {
      const found = messages.find((message) => message.id === id);
      if (found) return found;
    }
    return undefined;
  }

  takeNewMessages(): Message[] {
    const newMessages = this.newMessages;
    this.newMessages = [];
    return newMessages;
  }
}
