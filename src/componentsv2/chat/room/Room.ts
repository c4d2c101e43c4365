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
  /** The newest first, including those that are being sent. Undefined until loaded. */
  messages?: readonly ChatMessage[];
  /** True if the server refuses the room's messages: it may not know the room yet. */
  isRefused: boolean;
  /** True if there are no older messages. */
  isComplete: boolean;
}

interface NewMessage {
  type: 'text' | 'gif';
  content: string;
  isPinned?: boolean;
}

/** In ms. Delays before each check whether a message without a response has arrived. */
const ARRIVAL_CHECK_DELAYS = [0, 1500, 4000];
/** In ms. There are no further checks after this time. */
const ARRIVAL_TIMEOUT = 10_000;
const RETRY_DELAY = 5000;
/** In ms. New reactions are only found by loading the messages again. */
const REFRESH_INTERVAL = 30_000;
const FRAME_DURATION = 16;
/** Older messages are dropped unless the user is reading them. */
const MAX_LOADED = 3 * MESSAGES_PER_PAGE;
const PAGE_OVERLAP = 5;

const isEqual = (one?: readonly ChatMessage[], other?: readonly ChatMessage[]): boolean =>
  one?.length === other?.length && !one?.some((message, at) => message !== other?.[at]);

/**
 * A chat room. It outlives its screens, so that it is shown immediately when opened again, and
 * continues to send after the user has left.
 */
export class Room {
  state: RoomState = { isRefused: false, isComplete: false };

  private loaded?: readonly ChatMessage[];
  private outgoing: readonly SentMessage[] = [];
  /** Messages without a response that were put back into the draft. They may have arrived. */
  private unconfirmed: readonly SentMessage[] = [];
  private composer: ComposerState;
  /**
   * List keys of the user's own messages by the server's ids, so that a message keeps its row after
   * it has arrived.
   */
  private readonly rowKeys = new Map<string, string>();
  private readonly deleted = new Set<string>();
  private readonly listeners = new Set<() => void>();
  private notifyTimer?: ReturnType<typeof setTimeout>;
  /** New messages that the pending response may not contain. */
  private receivedWhileLoading: readonly ChatMessage[] = [];
  /**
   * The newest message before the connection was lost, since later ones may be missing. Empty if
   * none was loaded.
   */
  private missedAfter?: string;
  private loading?: Promise<boolean>;
  private nextLoading?: Promise<boolean>;
  private sendQueue: Promise<unknown> = Promise.resolve();
  /** Undefined if no retry is scheduled. */
  private stopRetrying?: () => void;
  /** Replaced at each logout, so that late responses for the last user are ignored. */
  private session = {};
  /** How many components have the room open, and how many of them show it. */
  private openCount = 0;
  private visibleCount = 0;
  private unsubscribe = () => {};
  private stopAppStateListener = () => {};
  private stopPolling = () => {};
  private loadedAt = -Infinity;
  /** True once the latest messages were loaded while the room is visible. */
  private hasSeenLatest = false;
  /** The newest message of other users that was reported as read. */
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

  /** For match lobbies. The match's date may become known while the room is open. */
  setMatch(match: LobbyMatch): void {
    if (this.match && (!match.matchDate || match.matchDate === this.match.matchDate)) return;
    this.match = match;
    if (this.openCount > 0) void this.loadNewest();
  }

  /** Loads and receives messages until the returned function is called. */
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
   * Marks the room as visible until the returned function is called. Hidden rooms send no requests,
   * and catch up when they are visible again.
   */
  show(): () => void {
    this.visibleCount += 1;
    if (this.visibleCount === 1) {
      // `open()` has just requested the messages.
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

  /** Skips the request if new messages have just caused one. */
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

  /** Drops older messages, which `loadOlder` can load again. */
  private setNewestMessages(messages: readonly ChatMessage[], count: number): void {
    const isLong = messages.length > count;
    this.setMessages(
      isLong ? messages.slice(0, count) : messages,
      isLong ? { isComplete: false } : {},
    );
  }

  /** Keeps all messages while the user is reading older ones. */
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

  /** Loads the newest page, and returns false if that fails. */
  loadNewest(): Promise<boolean> {
    if (!this.loading) return this.startLoading();
    // The pending response may not contain the latest messages, so this requests them again.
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
      // Only a refusal means that there are no messages. Other failures say nothing about that.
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

  /**
   * If messages may be missing between the page and the loaded ones, returns only those that were
   * received after the gap.
   */
  private getMessagesAfterGap(page: readonly ChatMessage[]): readonly ChatMessage[] {
    const { loaded = [], missedAfter } = this;
    this.missedAfter = undefined;
    const isJoined = page.some(({ id }) => id === missedAfter);
    const end = isJoined ? -1 : loaded.findIndex(({ id }) => id === missedAfter);
    return end < 0 ? loaded : loaded.slice(0, end);
  }

  private overlapsWith(page: readonly ChatMessage[]): boolean {
    const oldest = page.at(-1);
    return !!this.loaded?.some(({ id }) => id === oldest?.id);
  }

  async loadOlder(): Promise<void> {
    if (!this.loaded || this.state.isComplete) return;
    const { session } = this;
    const oldest = this.loaded.at(-1);
    // Deleted messages move the older ones up. So pages overlap, and start earlier until they
    // reach the loaded messages.
    let offset = this.loaded.length + MESSAGES_PER_PAGE;
    do {
      offset = Math.max(0, offset - MESSAGES_PER_PAGE - PAGE_OVERLAP);
      const page = await getMessages(this.chatId, offset, this.userId, this.match).catch(
        () => null,
      );
      if (!page || !this.loaded || session !== this.session) return;
      // If older messages were dropped since the request, this page no longer follows.
      if (this.loaded.at(-1)?.id !== oldest?.id) return;
      const messages = mergeOlderPage(this.loaded, page);
      if (messages)
        return this.setMessages(messages, { isComplete: page.length < MESSAGES_PER_PAGE });
    } while (offset > 0);
    await this.loadNewest();
  }

  private markRead(): void {
    const newestId = this.loaded?.find(({ senderId }) => senderId !== this.userId)?.id;
    if (!newestId || newestId === this.lastReadId) return;
    this.lastReadId = newestId;
    void reportChatRead(this.chatId, this.userId).then((isReported) => {
      // The next call reports it again.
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

  /** Input fields must show typed text immediately. */
  private showDraft(): void {
    this.updateState();
    this.notifyListeners();
  }

  /**
   * Shows the message immediately, and returns true if it arrives. Otherwise it is put back into
   * the draft. Messages are sent one after the other, so that they keep their order.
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

  /** Returns a time that is not before the newest message, even if the phone's clock is slow. */
  private now(): string {
    const newestTime = this.loaded?.[0]?.createdAt ?? '';
    return Date.parse(newestTime) > serverTime()
      ? newestTime
      : new Date(serverTime()).toISOString();
  }

  private async deliver(message: SentMessage, session: object): Promise<boolean> {
    if (session !== this.session) return false;
    // The user may be repeating a message that has arrived.
    const sameMessage = this.unconfirmed.find(({ content }) => content === message.content);
    const { messages: resentMessages, added: addedText } = message.resent ?? {
      messages: sameMessage ? [sameMessage] : [],
      added: '',
    };
    // Without the newest messages, it would be impossible to find out whether this one has arrived.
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
      // Not awaited, so that the next message can be sent.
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

  /** Restores messages that could not be sent from a notification, or before the app ended. */
  private async restoreUnsent(loading: Promise<boolean>): Promise<void> {
    const { composer, chatId, userId: senderId } = this;
    const unsent = await readUnsent(chatId);
    // Some of them may have arrived, so this needs the newest messages.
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

  /**
   * Deletes the message for all users. After a failure, it stays visible, without an error message.
   */
  async remove(messageId: string): Promise<void> {
    try {
      await deleteMessage(messageId, this.userId);
      this.deleted.add(messageId);
      this.setMessages(this.loaded ?? []);
    } catch {
      // Only the response may be lost. The newest messages show whether the message is deleted.
    }
    await this.loadNewest();
  }

  /** Shows the user's reaction immediately. Without `reactionId`, removes it. */
  showReaction(messageId: string, reactionId?: number): void {
    const own = reactionId === undefined ? [] : [{ userId: this.userId, reactionId }];
    const change = (message: ChatMessage): ChatMessage => {
      const others = message.reactions?.filter(({ userId }) => userId !== this.userId) ?? [];
      return message.id === messageId ? { ...message, reactions: [...others, ...own] } : message;
    };
    this.setMessages((this.loaded ?? []).map(change));
    // The pending response may not contain the reaction.
    if (this.loading) void this.loadNewest();
  }

  async removeReaction(messageId: string, reactionId: number): Promise<boolean> {
    const isRemoved = await deleteReaction(messageId, this.userId, reactionId).catch(() => false);
    if (isRemoved) this.showReaction(messageId);
    return isRemoved;
  }

  /** A message of the user keeps its key after it has arrived. */
  readonly getKey = ({ id }: ChatMessage): string => this.rowKeys.get(id) ?? id;

  private setMessages(messages: readonly ChatMessage[], change?: Partial<RoomState>): void {
    this.loaded = messages.filter(({ id }) => !this.deleted.has(id));
    // Of two messages with the same text, the first one sent arrives first.
    for (const message of [...this.unconfirmed, ...[...this.outgoing].reverse()])
      this.matchWithServer(message);
    this.composer.removeArrived();
    this.outgoing = this.outgoing.filter(({ hasArrived }) => !hasArrived);
    this.unconfirmed = this.unconfirmed.filter(({ hasArrived }) => !hasArrived);
    this.updateState(change);
  }

  /** Finds out whether the server's messages contain a message of the user. */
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
    // Many messages may arrive at the same time. Listeners are called once for all.
    this.notifyTimer ??= setTimeout(() => this.notifyListeners(), FRAME_DURATION);
  }

  private notifyListeners(): void {
    clearTimeout(this.notifyTimer);
    this.notifyTimer = undefined;
    this.listeners.forEach((listener) => listener());
  }
}

const rooms = new Map<string, Room>();

/** Always returns the same object for a room. */
export function getChatRoom(chatId: string, userId: number): Room {
  const name = `${userId} ${chatId}`;
  const room = rooms.get(name) ?? new Room(chatId, userId);
  rooms.set(name, room);
  return room;
}

onClearChats(() => rooms.forEach((room) => room.clear()));
