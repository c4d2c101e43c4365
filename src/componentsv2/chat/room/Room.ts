import { onClearChats } from '../../../api/chat/clearChats';
import { Refusal } from '../../../api/chat/graphqlRequests';
import {
  type ChatMessage,
  getMessages,
  type LobbyMatch,
  MESSAGES_PER_PAGE,
  reportChatRead,
  subscribeToMessages,
} from '../../../api/chat/messages';
import { createMessage, deleteMessage, deleteReaction } from '../../../api/chat/mutations';
import { throttleWithJitter } from '../../../api/chat/throttleWithJitter';
import { createMessageId, readUnsent } from '../../../api/chat/unsent';
import { retryWithBackoff } from '../../../core/retryWithBackoff';
import { serverTime } from '../../../core/serverTime';
import { parseServerTime } from '../../../core/time';
import { wait } from '../../../core/wait';
import { app } from '../../../platform/app';
import { senderOf, withNewest, withOlder, withOlderPage } from '../message/messages';
import { type Draft, Field, type SentMessage, textOf } from './Field';

export interface RoomState {
  /** The newest first, those on their way included; missing until they are there. */
  messages?: readonly ChatMessage[];
  /** The server tells no messages of this room: it may not know it yet. */
  isRefused: boolean;
  /** Nothing is older than what is here. */
  isWhole: boolean;
}

interface NewMessage {
  type: 'text' | 'gif';
  content: string;
  isPinned?: boolean;
}

/** How long it takes until the room is asked again whether a message has arrived, in milliseconds. */
const LOOKS = [0, 1500, 4000];
/** After so many it is not asked again. */
const PATIENCE = 10_000;
const RETRY = 5000;
/** No message tells of new reactions, so nothing on screen gets much older than this. */
const FRESH = 30_000;
const FRAME = 16;
/** So many of the newest messages are enough for who does not read what was said before. */
const KEPT = 3 * MESSAGES_PER_PAGE;
/** Pages share so many messages. */
const OVERLAP = 5;

const isEqual = (one?: readonly ChatMessage[], other?: readonly ChatMessage[]): boolean =>
  one?.length === other?.length && !one?.some((message, at) => message !== other?.[at]);

/**
 * One chat room as the phone knows it. It outlives the screens that show it, so that it is there at once
 * when it is opened again, and a message goes its way wherever its writer is meanwhile.
 */
export class Room {
  state: RoomState = { isRefused: false, isWhole: false };

  private held?: readonly ChatMessage[];
  private sent: readonly SentMessage[] = [];
  /** Put back into the draft without an answer: they may have arrived after all. */
  private unsure: readonly SentMessage[] = [];
  private field: Field;
  /** The list keys of the user's own messages, by the ids that they got later: a message keeps its row. */
  private readonly keys = new Map<string, string>();
  private readonly deleted = new Set<string>();
  private readonly listeners = new Set<() => void>();
  private telling?: ReturnType<typeof setTimeout>;
  /** What has come by itself while an answer is awaited that may not have it yet. */
  private heard: readonly ChatMessage[] = [];
  /** The newest message that was here when others may have been missed. */
  private missedAfter?: string;
  private reading?: Promise<boolean>;
  /** Begins when `reading` ends. */
  private nextReading?: Promise<boolean>;
  private line: Promise<unknown> = Promise.resolve();
  /** Missing while no page is tried for again. */
  private stopTrying?: () => void;
  /** Replaced at each logout, so that late answers of the last user are known as such. */
  private life = {};
  /** How many have it open, and how many of them show it. */
  private openings = 0;
  private readers = 0;
  private stopHearing = () => {};
  private stopWaking = () => {};
  private stopLooking = () => {};
  private readAt = -Infinity;
  /** What came while the room was hidden has been seen. */
  private isUpToDate = false;
  /** The newest message of others that the server knows as read. */
  private lastRead?: string;
  private isReadingBack = false;
  private readonly news = throttleWithJitter(() => this.catchUp());
  private match?: LobbyMatch;

  constructor(
    readonly chatId: string,
    readonly userId: number,
  ) {
    this.field = new Field(chatId);
  }

  get draft(): Draft {
    return this.field.draft;
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Tells the room whose lobby it is. The day of the match may become known while it is open. */
  belongTo(match: LobbyMatch): void {
    if (this.match && (!match.matchDate || match.matchDate === this.match.matchDate)) return;
    this.match = match;
    if (this.openings > 0) void this.readNewest();
  }

  /** Its messages come, until the answered function is called. */
  open(): () => void {
    this.openings += 1;
    if (this.openings === 1) {
      if (!this.draft.notice) this.write({ answered: undefined });
      this.stopHearing = subscribeToMessages(this.chatId, (message) => this.hear(message));
      void this.readNewest();
    }
    return () => {
      this.openings -= 1;
      if (this.openings > 0) return;
      this.stopHearing();
      this.endTries();
      if (this.held) this.holdNewest(this.held, MESSAGES_PER_PAGE);
    };
  }

  /**
   * Somebody has its messages before his eyes, until the answered function is called. A hidden chat asks
   * for nothing: it catches up when it is seen again.
   */
  show(): () => void {
    this.readers += 1;
    if (this.readers === 1) {
      // Who opens the room has just asked.
      if (this.isSeen()) this.catchUp(this.reading);
      this.stopWaking = app.onStateChange(() => (this.isSeen() ? this.catchUp() : this.hide()));
      this.stopLooking = retryWithBackoff(() => this.lookAgain(), {
        every: FRESH,
        delayFirst: true,
      });
    }
    return () => {
      this.readers -= 1;
      if (this.readers > 0) return;
      this.stopWaking();
      this.stopLooking();
      this.hide();
    };
  }

  private isSeen(): boolean {
    return this.readers > 0 && app.getState() === 'active';
  }

  /** Where much is written, it has just been read. */
  private async lookAgain(): Promise<boolean> {
    const isFresh = performance.now() - this.readAt < FRESH / 2;
    return isFresh || !this.isSeen() || this.readNewest();
  }

  private catchUp(reading = this.readNewest()): void {
    void this.takeUpDraft(reading);
    void reading.then((hasCome) => hasCome && this.see());
  }

  private see(): void {
    if (!this.isSeen()) return;
    this.isUpToDate = true;
    this.markRead();
  }

  private hide(): void {
    this.news.stop();
    if (this.isUpToDate) this.markRead();
    this.isUpToDate = false;
    this.lastRead = undefined;
    void this.keepDraft();
  }

  private hear(message?: ChatMessage): void {
    if (message) {
      if (this.reading) this.heard = [message, ...this.heard];
      const messages = withOlder([message], this.held ?? []);
      this.holdNewest(messages, this.isReadingBack ? Infinity : KEPT);
      if (this.isSeen() && message.senderId !== this.userId) this.news.call();
    } else {
      this.missedAfter ??= this.held?.[0]?.id ?? '';
      if (this.isSeen()) this.catchUp();
    }
  }

  /** Older ones come again when they are wanted. */
  private holdNewest(messages: readonly ChatMessage[], count: number): void {
    const isLong = messages.length > count;
    this.hold(isLong ? messages.slice(0, count) : messages, isLong ? { isWhole: false } : {});
  }

  /** Whoever reads what was said before keeps all of it. */
  readonly readBack = (isReadingBack: boolean): void => {
    this.isReadingBack = isReadingBack;
  };

  forget(): void {
    const nothing = { held: undefined, sent: [], unsure: [], heard: [], lastRead: undefined };
    Object.assign(this, { ...nothing, field: new Field(this.chatId), life: {} });
    this.tell({ isRefused: false, isWhole: false });
  }

  /** The newest page as it is now. Answers whether it has come. */
  readNewest(): Promise<boolean> {
    if (!this.reading) return this.startReading();
    // What has been said since the question was sent may not be in its answer.
    this.nextReading ??= this.reading.then(() => this.startReading());
    return this.nextReading;
  }

  private startReading(): Promise<boolean> {
    this.nextReading = undefined;
    this.heard = [];
    this.reading = this.read().finally(() => {
      if (!this.nextReading) this.reading = undefined;
    });
    return this.reading;
  }

  private async read(): Promise<boolean> {
    const { life } = this;
    try {
      const page = await getMessages(this.chatId, 0, this.userId, this.match);
      if (life !== this.life) return false;
      this.readAt = performance.now();
      const ids = new Set(page.map(({ id }) => id));
      const last = parseServerTime(page[0]?.createdAt);
      const heardSince = this.heard.filter(
        ({ id, createdAt }) => !ids.has(id) && parseServerTime(createdAt) >= last,
      );
      const held = this.withoutGap(page);
      const isWhole =
        page.length < MESSAGES_PER_PAGE || (this.state.isWhole && this.reachesTo(page));
      this.hold([...heardSince, ...withNewest(held, page)], { isRefused: false, isWhole });
      this.endTries();
      if (!this.nextReading) this.sent = this.sent.filter(({ isTaken }) => !isTaken);
      this.tell();
      return true;
    } catch (failure) {
      // Without an answer, nobody knows whether anything was said here.
      if (!this.held) this.tell({ isRefused: failure instanceof Refusal });
      if (!this.held || this.missedAfter !== undefined) {
        this.stopTrying ??= retryWithBackoff(() => this.tryAgain(), {
          first: RETRY,
          delayFirst: true,
        });
      }
      return false;
    }
  }

  private async tryAgain(): Promise<boolean> {
    const isSeen = this.isSeen();
    if (!isSeen && (this.held || this.openings === 0)) {
      this.endTries();
      return true;
    }
    const reading = this.readNewest();
    if (isSeen) this.catchUp(reading);
    return reading;
  }

  private endTries(): void {
    this.stopTrying?.();
    this.stopTrying = undefined;
  }

  /** What is held, as far as nothing can be missing between it and the newest page. */
  private withoutGap(page: readonly ChatMessage[]): readonly ChatMessage[] {
    const { held = [], missedAfter } = this;
    this.missedAfter = undefined;
    const isJoined = page.some(({ id }) => id === missedAfter);
    const end = isJoined ? -1 : held.findIndex(({ id }) => id === missedAfter);
    return end < 0 ? held : held.slice(0, end);
  }

  private reachesTo(page: readonly ChatMessage[]): boolean {
    const last = page.at(-1);
    return !!this.held?.some(({ id }) => id === last?.id);
  }

  async readOlder(): Promise<void> {
    if (!this.held || this.state.isWhole) return;
    const { life } = this;
    const oldest = this.held.at(-1);
    // Where messages have been taken back, the older ones have moved up. So pages overlap, until they meet.
    let offset = this.held.length + MESSAGES_PER_PAGE;
    do {
      offset = Math.max(0, offset - MESSAGES_PER_PAGE - OVERLAP);
      const page = await getMessages(this.chatId, offset, this.userId, this.match).catch(
        () => null,
      );
      if (!page || !this.held || life !== this.life) return;
      // Older messages may have been dropped meanwhile, so that this page no longer follows.
      if (this.held.at(-1)?.id !== oldest?.id) return;
      const messages = withOlderPage(this.held, page);
      if (messages) return this.hold(messages, { isWhole: page.length < MESSAGES_PER_PAGE });
    } while (offset > 0);
    await this.readNewest();
  }

  /** Tells the server that the user has read what others have said, unless it knows. */
  private markRead(): void {
    const news = this.held?.find(({ senderId }) => senderId !== this.userId)?.id;
    if (!news || news === this.lastRead) return;
    this.lastRead = news;
    void reportChatRead(this.chatId, this.userId).then((isHeard) => {
      // The next look at the room says it again.
      if (!isHeard && this.lastRead === news) this.lastRead = undefined;
    });
  }

  write(change: Partial<Draft>): void {
    this.field.write(change);
    this.showDraft();
  }

  type(text: string): void {
    this.field.type(text);
    this.showDraft();
  }

  /** A field has to say at once what was typed into it. */
  private showDraft(): void {
    this.tell();
    this.tellListeners();
  }

  /**
   * Shows the message at once, and answers whether it has arrived. If not, it is back in the draft. One
   * goes after the other, so that they arrive in their order.
   */
  send({ type, content, isPinned }: NewMessage): Promise<boolean> {
    const { life } = this;
    const { answered } = this.draft;
    const message: SentMessage = {
      id: createMessageId(),
      chatId: this.chatId,
      senderId: this.userId,
      type,
      content,
      createdAt: this.now(),
      replyTo: answered?.id ?? null,
      replyMessage: answered && { ...answered, teamName: senderOf(answered).teamName ?? '' },
      pinComment: isPinned,
      isSending: true,
      repeated: this.field.take({ type, content }),
    };
    this.sent = [message, ...this.sent];
    this.showDraft();
    void this.keepDraft();
    const delivered = this.line.then(() => this.deliver(message, life));
    this.line = delivered;
    return delivered.then((hasArrived) => {
      if (life !== this.life) return false;
      if (!hasArrived) {
        this.sent = this.sent.filter((other) => other !== message);
        this.field.giveBack(message, answered, this.readers > 0);
      }
      void this.keepDraft();
      this.showDraft();
      return hasArrived;
    });
  }

  /** The time of a message that follows all others, also on a phone whose clock is slow. */
  private now(): string {
    const last = this.held?.[0]?.createdAt ?? '';
    return Date.parse(last) > serverTime() ? last : new Date(serverTime()).toISOString();
  }

  private async deliver(message: SentMessage, life: object): Promise<boolean> {
    if (life !== this.life) return false;
    // The user may be sending again what had arrived after all.
    const same = this.unsure.find(({ content }) => content === message.content);
    const { messages: again, added } = message.repeated ?? {
      messages: same ? [same] : [],
      added: '',
    };
    // Without the newest messages, nobody could tell later whether this one has arrived.
    if ((!this.held || again.length > 0) && !(await this.readNewest())) return false;
    if (life !== this.life) return false;
    const missing = again.filter(({ hasArrived }) => !hasArrived);
    if (missing.length < again.length) message.content = textOf(missing, added);
    if (!message.content) {
      this.sent = this.sent.filter((other) => other !== message);
      return true;
    }
    this.unsure = this.unsure.filter((other) => !again.includes(other));
    message.after = this.held?.[0]?.createdAt ?? '';
    await this.keepDraft();
    if (life !== this.life) return false;

    const { chatId, senderId, type, content, replyTo = null, pinComment } = message;
    const pinned = pinComment === undefined ? {} : { pinComment: !!pinComment };
    try {
      await createMessage({ chatId, senderId, type, content, replyTo, ...pinned });
      message.isTaken = true;
      // The next one need not wait until this one is seen in the room.
      void this.readNewest();
      return true;
    } catch (failure) {
      if (failure instanceof Refusal) {
        message.refusalReason = failure.message;
        return false;
      }
    }
    const end = performance.now() + PATIENCE;
    for (const pause of LOOKS) {
      await wait(pause);
      if (life !== this.life) return false;
      if (message.hasArrived || (await this.readNewest()) || performance.now() > end) break;
    }
    if (message.hasArrived) return true;
    this.unsure = [...this.unsure, message];
    return false;
  }

  private keepDraft(): Promise<void> {
    const sent = this.sent.filter(({ type, isTaken }) => type === 'text' && !isTaken);
    return this.field.keep(sent.toReversed());
  }

  /** What did not get through from a notification, or before the app ended. */
  private async takeUpDraft(reading: Promise<boolean>): Promise<void> {
    const { field, chatId, userId: senderId } = this;
    const waiting = await readUnsent(chatId);
    // The room may say that some of it has arrived after all.
    if (waiting.some((text) => text.after !== undefined && !field.isKnown(text))) await reading;
    if (field !== this.field) return;
    const news = waiting.filter((text) => !field.isKnown(text));
    if (news.length === 0) return;
    const messages = news.map(({ id, text: content, after }): SentMessage => {
      const createdAt = this.now();
      return { id, chatId, senderId, type: 'text', content, createdAt, after, isSending: true };
    });
    field.restore(messages);
    this.unsure = [...this.unsure, ...messages];
    if (this.held) this.hold(this.held);
    void this.keepDraft();
    this.showDraft();
  }

  /** Takes it away for everybody. No failure is told: the message stays. */
  async remove(messageId: string): Promise<void> {
    try {
      await deleteMessage(messageId, this.userId);
      this.deleted.add(messageId);
      this.hold(this.held ?? []);
    } catch {
      // The room says whether it was the answer alone that got lost.
    }
    await this.readNewest();
  }

  /** The user's reaction as the message shows it from now on. */
  showReaction(messageId: string, reactionId?: number): void {
    const own = reactionId === undefined ? [] : [{ userId: this.userId, reactionId }];
    const change = (message: ChatMessage): ChatMessage => {
      const others = message.reactions?.filter(({ userId }) => userId !== this.userId) ?? [];
      return message.id === messageId ? { ...message, reactions: [...others, ...own] } : message;
    };
    this.hold((this.held ?? []).map(change));
    // What was asked before does not know it yet.
    if (this.reading) void this.readNewest();
  }

  /** Answers whether the user's reaction has gone. */
  async removeReaction(messageId: string, reactionId: number): Promise<boolean> {
    const hasGone = await deleteReaction(messageId, this.userId, reactionId).catch(() => false);
    if (hasGone) this.showReaction(messageId);
    return hasGone;
  }

  /** The same for a message of the user's while it is sent and afterwards. */
  readonly keyOf = ({ id }: ChatMessage): string => this.keys.get(id) ?? id;

  private hold(messages: readonly ChatMessage[], change?: Partial<RoomState>): void {
    this.held = messages.filter(({ id }) => !this.deleted.has(id));
    // Of two that say the same, the first to be sent is the first to arrive.
    for (const message of [...this.unsure, ...[...this.sent].reverse()]) this.find(message);
    this.field.withdrawArrived();
    this.sent = this.sent.filter(({ hasArrived }) => !hasArrived);
    this.unsure = this.unsure.filter(({ hasArrived }) => !hasArrived);
    this.tell(change);
  }

  /** Sees whether a message of the user's has come back from the server. */
  private find(message: SentMessage): void {
    const { type, content, senderId, after } = message;
    if (after === undefined) return;
    const arrived = this.held?.findLast(
      (one) =>
        one.senderId === senderId &&
        one.type === type &&
        one.content === content &&
        parseServerTime(one.createdAt) > parseServerTime(after) &&
        !this.keys.has(one.id),
    );
    if (!arrived) return;
    message.hasArrived = true;
    this.keys.set(arrived.id, message.id);
  }

  private tell(change?: Partial<RoomState>): void {
    const { held, sent, state } = this;
    const messages = held || sent.length > 0 ? [...sent, ...(held ?? [])] : undefined;
    const isSame = isEqual(messages, state.messages);
    const next = { ...state, ...change, messages: isSame ? state.messages : messages };
    const isNew = !isSame || next.isRefused !== state.isRefused || next.isWhole !== state.isWhole;
    if (isNew) this.state = next;
    // Many may write at once; they are shown together.
    this.telling ??= setTimeout(() => this.tellListeners(), FRAME);
  }

  private tellListeners(): void {
    clearTimeout(this.telling);
    this.telling = undefined;
    this.listeners.forEach((listener) => listener());
  }
}

const rooms = new Map<string, Room>();

/** The one room of this name. */
export function getChatRoom(chatId: string, userId: number): Room {
  const name = `${userId} ${chatId}`;
  const room = rooms.get(name) ?? new Room(chatId, userId);
  rooms.set(name, room);
  return room;
}

onClearChats(() => rooms.forEach((room) => room.forget()));
