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
import { getSender, mergeMessages, mergeNewestPage, mergeOlderPage } from '../message/messages';
import { ComposerState, type Draft, joinTexts, type SentMessage } from './ComposerState';

export interface RoomState {
  /** The newest first, those on their way included; missing until they are there. */
  messages?: readonly ChatMessage[];
  /** The server tells no messages of this room: it may not know it yet. */
  isRefused: boolean;
  /** Nothing is older than what is here. */
  isComplete: boolean;
}

interface NewMessage {
  type: 'text' | 'gif';
  content: string;
  isPinned?: boolean;
}

/** How long it takes until the room is asked again whether a message has arrived, in milliseconds. */
const ARRIVAL_CHECK_DELAYS = [0, 1500, 4000];
/** After so many it is not asked again. */
const ARRIVAL_TIMEOUT = 10_000;
const RETRY_DELAY = 5000;
/** No message tells of new reactions, so nothing on screen gets much older than this. */
const REFRESH_INTERVAL = 30_000;
const FRAME_DURATION = 16;
/** So many of the newest messages are enough for who does not read what was said before. */
const MAX_LOADED = 3 * MESSAGES_PER_PAGE;
/** Pages share so many messages. */
const PAGE_OVERLAP = 5;

const isEqual = (one?: readonly ChatMessage[], other?: readonly ChatMessage[]): boolean =>
  one?.length === other?.length && !one?.some((message, at) => message !== other?.[at]);

/**
 * One chat room as the phone knows it. It outlives the screens that show it, so that it is there at once
 * when it is opened again, and a message goes its way wherever its writer is meanwhile.
 */
export class Room {
  state: RoomState = { isRefused: false, isComplete: false };

  private loaded?: readonly ChatMessage[];
  private outgoing: readonly SentMessage[] = [];
  /** Put back into the draft without an answer: they may have arrived after all. */
  private unconfirmed: readonly SentMessage[] = [];
  private composer: ComposerState;
  /** The list keys of the user's own messages, by the ids that they got later: a message keeps its row. */
  private readonly rowKeys = new Map<string, string>();
  private readonly deleted = new Set<string>();
  private readonly listeners = new Set<() => void>();
  private notifyTimer?: ReturnType<typeof setTimeout>;
  /** What has come by itself while an answer is awaited that may not have it yet. */
  private receivedWhileLoading: readonly ChatMessage[] = [];
  /** The newest message that was here when others may have been missed. */
  private missedAfter?: string;
  private loading?: Promise<boolean>;
  /** Begins when `loading` ends. */
  private nextLoading?: Promise<boolean>;
  private sendQueue: Promise<unknown> = Promise.resolve();
  /** Missing while no page is tried for again. */
  private stopRetrying?: () => void;
  /** Replaced at each logout, so that late answers of the last user are known as such. */
  private session = {};
  /** How many have it open, and how many of them show it. */
  private openCount = 0;
  private visibleCount = 0;
  private unsubscribe = () => {};
  private stopAppStateListener = () => {};
  private stopPolling = () => {};
  private loadedAt = -Infinity;
  /** What came while the room was hidden has been seen. */
  private hasSeenLatest = false;
  /** The newest message of others that the server knows as read. */
  private lastReadId?: string;
  private isReadingOlder = false;
  private readonly throttledCatchUp = throttleWithJitter(() => this.catchUp());
  private match?: LobbyMatch;

  constructor(
    readonly chatId: string,
    readonly userId: number,
  ) {
    this.composer = new ComposerState(chatId);
  }

  get draft(): Draft {
    return this.composer.draft;
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Tells the room whose lobby it is. The day of the match may become known while it is open. */
  setMatch(match: LobbyMatch): void {
    if (this.match && (!match.matchDate || match.matchDate === this.match.matchDate)) return;
    this.match = match;
    if (this.openCount > 0) void this.loadNewest();
  }

  /** Its messages come, until the answered function is called. */
  open(): () => void {
    this.openCount += 1;
    if (this.openCount === 1) {
      if (!this.draft.notice) this.updateDraft({ repliedMessage: undefined });
      this.unsubscribe = subscribeToMessages(this.chatId, (message) => this.receive(message));
      void this.loadNewest();
    }
    return () => {
      this.openCount -= 1;
      if (this.openCount > 0) return;
      this.unsubscribe();
      this.endRetries();
      if (this.loaded) this.setNewestMessages(this.loaded, MESSAGES_PER_PAGE);
    };
  }

  /**
   * Somebody has its messages before his eyes, until the answered function is called. A hidden chat asks
   * for nothing: it catches up when it is seen again.
   */
  show(): () => void {
    this.visibleCount += 1;
    if (this.visibleCount === 1) {
      // Who opens the room has just asked.
      if (this.isVisible()) this.catchUp(this.loading);
      this.stopAppStateListener = app.onStateChange(() =>
        this.isVisible() ? this.catchUp() : this.hide(),
      );
      this.stopPolling = retryWithBackoff(() => this.refresh(), {
        every: REFRESH_INTERVAL,
        delayFirst: true,
      });
    }
    return () => {
      this.visibleCount -= 1;
      if (this.visibleCount > 0) return;
      this.stopAppStateListener();
      this.stopPolling();
      this.hide();
    };
  }

  private isVisible(): boolean {
    return this.visibleCount > 0 && app.getState() === 'active';
  }

  /** Where much is written, it has just been read. */
  private async refresh(): Promise<boolean> {
    const isFresh = performance.now() - this.loadedAt < REFRESH_INTERVAL / 2;
    return isFresh || !this.isVisible() || this.loadNewest();
  }

  private catchUp(loading = this.loadNewest()): void {
    void this.restoreUnsent(loading);
    void loading.then((isLoaded) => isLoaded && this.markSeen());
  }

  private markSeen(): void {
    if (!this.isVisible()) return;
    this.hasSeenLatest = true;
    this.markRead();
  }

  private hide(): void {
    this.throttledCatchUp.stop();
    if (this.hasSeenLatest) this.markRead();
    this.hasSeenLatest = false;
    this.lastReadId = undefined;
    void this.storeDraft();
  }

  private receive(message?: ChatMessage): void {
    if (message) {
      if (this.loading) this.receivedWhileLoading = [message, ...this.receivedWhileLoading];
      const messages = mergeMessages([message], this.loaded ?? []);
      this.setNewestMessages(messages, this.isReadingOlder ? Infinity : MAX_LOADED);
      if (this.isVisible() && message.senderId !== this.userId) this.throttledCatchUp.call();
    } else {
      this.missedAfter ??= this.loaded?.[0]?.id ?? '';
      if (this.isVisible()) this.catchUp();
    }
  }

  /** Older ones come again when they are wanted. */
  private setNewestMessages(messages: readonly ChatMessage[], count: number): void {
    const isLong = messages.length > count;
    this.setMessages(
      isLong ? messages.slice(0, count) : messages,
      isLong ? { isComplete: false } : {},
    );
  }

  /** Whoever reads what was said before keeps all of it. */
  readonly setReadingOlder = (isReadingOlder: boolean): void => {
    this.isReadingOlder = isReadingOlder;
  };

  clear(): void {
    const emptyState = {
      loaded: undefined,
      outgoing: [],
      unconfirmed: [],
      receivedWhileLoading: [],
      lastReadId: undefined,
    };
    Object.assign(this, { ...emptyState, composer: new ComposerState(this.chatId), session: {} });
    this.updateState({ isRefused: false, isComplete: false });
  }

  /** The newest page as it is now. Answers whether it has come. */
  loadNewest(): Promise<boolean> {
    if (!this.loading) return this.startLoading();
    // What has been said since the question was sent may not be in its answer.
    this.nextLoading ??= this.loading.then(() => this.startLoading());
    return this.nextLoading;
  }

  private startLoading(): Promise<boolean> {
    this.nextLoading = undefined;
    this.receivedWhileLoading = [];
    this.loading = this.loadNewestPage().finally(() => {
      if (!this.nextLoading) this.loading = undefined;
    });
    return this.loading;
  }

  private async loadNewestPage(): Promise<boolean> {
    const { session } = this;
    try {
      const page = await getMessages(this.chatId, 0, this.userId, this.match);
      if (session !== this.session) return false;
      this.loadedAt = performance.now();
      const ids = new Set(page.map(({ id }) => id));
      const newestTime = parseServerTime(page[0]?.createdAt);
      const newerMessages = this.receivedWhileLoading.filter(
        ({ id, createdAt }) => !ids.has(id) && parseServerTime(createdAt) >= newestTime,
      );
      const loaded = this.getMessagesAfterGap(page);
      const isComplete =
        page.length < MESSAGES_PER_PAGE || (this.state.isComplete && this.overlapsWith(page));
      this.setMessages([...newerMessages, ...mergeNewestPage(loaded, page)], {
        isRefused: false,
        isComplete,
      });
      this.endRetries();
      if (!this.nextLoading) this.outgoing = this.outgoing.filter(({ isAccepted }) => !isAccepted);
      this.updateState();
      return true;
    } catch (failure) {
      // Without an answer, nobody knows whether anything was said here.
      if (!this.loaded) this.updateState({ isRefused: failure instanceof Refusal });
      if (!this.loaded || this.missedAfter !== undefined) {
        this.stopRetrying ??= retryWithBackoff(() => this.retry(), {
          first: RETRY_DELAY,
          delayFirst: true,
        });
      }
      return false;
    }
  }

  private async retry(): Promise<boolean> {
    const isVisible = this.isVisible();
    if (!isVisible && (this.loaded || this.openCount === 0)) {
      this.endRetries();
      return true;
    }
    const loading = this.loadNewest();
    if (isVisible) this.catchUp(loading);
    return loading;
  }

  private endRetries(): void {
    this.stopRetrying?.();
    this.stopRetrying = undefined;
  }

  /** What is held, as far as nothing can be missing between it and the newest page. */
  private getMessagesAfterGap(page: readonly ChatMessage[]): readonly ChatMessage[] {
    const { loaded = [], missedAfter } = this;
    this.missedAfter = undefined;
    const isJoined = page.some(({ id }) => id === missedAfter);
    const end = isJoined ? -1 : loaded.findIndex(({ id }) => id === missedAfter);
    return end < 0 ? loaded : loaded.slice(0, end);
  }

  private overlapsWith(page: readonly ChatMessage[]): boolean {
    const newestTime = page.at(-1);
    return !!this.loaded?.some(({ id }) => id === newestTime?.id);
  }

  async loadOlder(): Promise<void> {
    if (!this.loaded || this.state.isComplete) return;
    const { session } = this;
    const oldest = this.loaded.at(-1);
    // Where messages have been taken back, the older ones have moved up. So pages overlap, until they meet.
    let offset = this.loaded.length + MESSAGES_PER_PAGE;
    do {
      offset = Math.max(0, offset - MESSAGES_PER_PAGE - PAGE_OVERLAP);
      const page = await getMessages(this.chatId, offset, this.userId, this.match).catch(
        () => null,
      );
      if (!page || !this.loaded || session !== this.session) return;
      // Older messages may have been dropped meanwhile, so that this page no longer follows.
      if (this.loaded.at(-1)?.id !== oldest?.id) return;
      const messages = mergeOlderPage(this.loaded, page);
      if (messages)
        return this.setMessages(messages, { isComplete: page.length < MESSAGES_PER_PAGE });
    } while (offset > 0);
    await this.loadNewest();
  }

  /** Tells the server that the user has read what others have said, unless it knows. */
  private markRead(): void {
    const newestId = this.loaded?.find(({ senderId }) => senderId !== this.userId)?.id;
    if (!newestId || newestId === this.lastReadId) return;
    this.lastReadId = newestId;
    void reportChatRead(this.chatId, this.userId).then((isReported) => {
      // The next look at the room says it again.
      if (!isReported && this.lastReadId === newestId) this.lastReadId = undefined;
    });
  }

  updateDraft(change: Partial<Draft>): void {
    this.composer.update(change);
    this.showDraft();
  }

  setText(text: string): void {
    this.composer.setText(text);
    this.showDraft();
  }

  /** A field has to say at once what was typed into it. */
  private showDraft(): void {
    this.updateState();
    this.notifyListeners();
  }

  /**
   * Shows the message at once, and answers whether it has arrived. If not, it is back in the draft. One
   * goes after the other, so that they arrive in their order.
   */
  send({ type, content, isPinned }: NewMessage): Promise<boolean> {
    const { session } = this;
    const { repliedMessage } = this.draft;
    const message: SentMessage = {
      id: createMessageId(),
      chatId: this.chatId,
      senderId: this.userId,
      type,
      content,
      createdAt: this.now(),
      replyTo: repliedMessage?.id ?? null,
      replyMessage: repliedMessage && {
        ...repliedMessage,
        teamName: getSender(repliedMessage).teamName ?? '',
      },
      pinComment: isPinned,
      isSending: true,
      resent: this.composer.clearForSending({ type, content }),
    };
    this.outgoing = [message, ...this.outgoing];
    this.showDraft();
    void this.storeDraft();
    const delivered = this.sendQueue.then(() => this.deliver(message, session));
    this.sendQueue = delivered;
    return delivered.then((hasArrived) => {
      if (session !== this.session) return false;
      if (!hasArrived) {
        this.outgoing = this.outgoing.filter((other) => other !== message);
        this.composer.restoreFailed(message, repliedMessage, this.visibleCount > 0);
      }
      void this.storeDraft();
      this.showDraft();
      return hasArrived;
    });
  }

  /** The time of a message that follows all others, also on a phone whose clock is slow. */
  private now(): string {
    const newestTime = this.loaded?.[0]?.createdAt ?? '';
    return Date.parse(newestTime) > serverTime()
      ? newestTime
      : new Date(serverTime()).toISOString();
  }

  private async deliver(message: SentMessage, session: object): Promise<boolean> {
    if (session !== this.session) return false;
    // The user may be sending again what had arrived after all.
    const sameMessage = this.unconfirmed.find(({ content }) => content === message.content);
    const { messages: resentMessages, added: addedText } = message.resent ?? {
      messages: sameMessage ? [sameMessage] : [],
      added: '',
    };
    // Without the newest messages, nobody could tell later whether this one has arrived.
    if ((!this.loaded || resentMessages.length > 0) && !(await this.loadNewest())) return false;
    if (session !== this.session) return false;
    const missing = resentMessages.filter(({ hasArrived }) => !hasArrived);
    if (missing.length < resentMessages.length) message.content = joinTexts(missing, addedText);
    if (!message.content) {
      this.outgoing = this.outgoing.filter((other) => other !== message);
      return true;
    }
    this.unconfirmed = this.unconfirmed.filter((other) => !resentMessages.includes(other));
    message.after = this.loaded?.[0]?.createdAt ?? '';
    await this.storeDraft();
    if (session !== this.session) return false;

    const { chatId, senderId, type, content, replyTo = null, pinComment } = message;
    const pinned = pinComment === undefined ? {} : { pinComment: !!pinComment };
    try {
      await createMessage({ chatId, senderId, type, content, replyTo, ...pinned });
      message.isAccepted = true;
      // The next one need not wait until this one is seen in the room.
      void this.loadNewest();
      return true;
    } catch (failure) {
      if (failure instanceof Refusal) {
        message.refusalReason = failure.message;
        return false;
      }
    }
    const end = performance.now() + ARRIVAL_TIMEOUT;
    for (const delay of ARRIVAL_CHECK_DELAYS) {
      await wait(delay);
      if (session !== this.session) return false;
      if (message.hasArrived || (await this.loadNewest()) || performance.now() > end) break;
    }
    if (message.hasArrived) return true;
    this.unconfirmed = [...this.unconfirmed, message];
    return false;
  }

  private storeDraft(): Promise<void> {
    const outgoing = this.outgoing.filter(({ type, isAccepted }) => type === 'text' && !isAccepted);
    return this.composer.persist(outgoing.toReversed());
  }

  /** What did not get through from a notification, or before the app ended. */
  private async restoreUnsent(loading: Promise<boolean>): Promise<void> {
    const { composer, chatId, userId: senderId } = this;
    const unsent = await readUnsent(chatId);
    // The room may say that some of it has arrived after all.
    if (unsent.some((text) => text.after !== undefined && !composer.isKnown(text))) await loading;
    if (composer !== this.composer) return;
    const newTexts = unsent.filter((text) => !composer.isKnown(text));
    if (newTexts.length === 0) return;
    const messages = newTexts.map(({ id, text: content, after }): SentMessage => {
      const createdAt = this.now();
      return { id, chatId, senderId, type: 'text', content, createdAt, after, isSending: true };
    });
    composer.restoreStored(messages);
    this.unconfirmed = [...this.unconfirmed, ...messages];
    if (this.loaded) this.setMessages(this.loaded);
    void this.storeDraft();
    this.showDraft();
  }

  /** Takes it away for everybody. No failure is told: the message stays. */
  async remove(messageId: string): Promise<void> {
    try {
      await deleteMessage(messageId, this.userId);
      this.deleted.add(messageId);
      this.setMessages(this.loaded ?? []);
    } catch {
      // The room says whether it was the answer alone that got lost.
    }
    await this.loadNewest();
  }

  /** The user's reaction as the message shows it from now on. */
  showReaction(messageId: string, reactionId?: number): void {
    const own = reactionId === undefined ? [] : [{ userId: this.userId, reactionId }];
    const change = (message: ChatMessage): ChatMessage => {
      const others = message.reactions?.filter(({ userId }) => userId !== this.userId) ?? [];
      return message.id === messageId ? { ...message, reactions: [...others, ...own] } : message;
    };
    this.setMessages((this.loaded ?? []).map(change));
    // What was asked before does not know it yet.
    if (this.loading) void this.loadNewest();
  }

  /** Answers whether the user's reaction has gone. */
  async removeReaction(messageId: string, reactionId: number): Promise<boolean> {
    const isRemoved = await deleteReaction(messageId, this.userId, reactionId).catch(() => false);
    if (isRemoved) this.showReaction(messageId);
    return isRemoved;
  }

  /** The same for a message of the user's while it is sent and afterwards. */
  readonly getKey = ({ id }: ChatMessage): string => this.rowKeys.get(id) ?? id;

  private setMessages(messages: readonly ChatMessage[], change?: Partial<RoomState>): void {
    this.loaded = messages.filter(({ id }) => !this.deleted.has(id));
    // Of two that say the same, the first to be sent is the first to arrive.
    for (const message of [...this.unconfirmed, ...[...this.outgoing].reverse()])
      this.matchWithServer(message);
    this.composer.removeArrived();
    this.outgoing = this.outgoing.filter(({ hasArrived }) => !hasArrived);
    this.unconfirmed = this.unconfirmed.filter(({ hasArrived }) => !hasArrived);
    this.updateState(change);
  }

  /** Sees whether a message of the user's has come back from the server. */
  private matchWithServer(message: SentMessage): void {
    const { type, content, senderId, after } = message;
    if (after === undefined) return;
    const serverMessage = this.loaded?.findLast(
      (one) =>
        one.senderId === senderId &&
        one.type === type &&
        one.content === content &&
        parseServerTime(one.createdAt) > parseServerTime(after) &&
        !this.rowKeys.has(one.id),
    );
    if (!serverMessage) return;
    message.hasArrived = true;
    this.rowKeys.set(serverMessage.id, message.id);
  }

  private updateState(change?: Partial<RoomState>): void {
    const { loaded, outgoing, state } = this;
    const messages = loaded || outgoing.length > 0 ? [...outgoing, ...(loaded ?? [])] : undefined;
    const isSame = isEqual(messages, state.messages);
    const next = { ...state, ...change, messages: isSame ? state.messages : messages };
    const isNew =
      !isSame || next.isRefused !== state.isRefused || next.isComplete !== state.isComplete;
    if (isNew) this.state = next;
    // Many may write at once; they are shown together.
    this.notifyTimer ??= setTimeout(() => this.notifyListeners(), FRAME_DURATION);
  }

  private notifyListeners(): void {
    clearTimeout(this.notifyTimer);
    this.notifyTimer = undefined;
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

onClearChats(() => rooms.forEach((room) => room.clear()));
