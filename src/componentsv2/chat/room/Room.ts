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
import { deleteMessage, deleteReaction } from '../../../api/chat/mutations';
import { throttleWithJitter } from '../../../api/chat/throttleWithJitter';
import { retryWithBackoff } from '../../../core/async/retryWithBackoff';
import { parseServerTime } from '../../../core/format/time';
import { app } from '../../../platform/app';
import { mergeMessages, mergeNewestPage, mergeOlderPage } from '../message/messages';
import type { Draft } from './ComposerState';
import { type NewMessage, Outbox } from './Outbox';

export interface RoomState {
  /** The newest first, including those that are being sent. Undefined until loaded. */
  messages?: readonly ChatMessage[];
  /** True if the server refuses the room's messages: it may not know the room yet. */
  isRefused: boolean;
  /** True if there are no older messages. */
  isComplete: boolean;
}

const RETRY_DELAY = 5000;
/** In ms. New reactions are only found by loading the messages again. */
const REFRESH_INTERVAL = 30_000;
const FRAME_DURATION = 16;
/** Older messages are dropped unless the user is reading them. */
const MAX_LOADED = 3 * MESSAGES_PER_PAGE;
const PAGE_OVERLAP = 5;

const isEqual = (one?: readonly ChatMessage[], other?: readonly ChatMessage[]): boolean =>
  one?.length === other?.length && !one?.some((message, index) => message !== other?.[index]);

/**
 * A chat room. It outlives its screens, so that it is shown immediately when opened again, and
 * continues to send after the user has left.
 */
export class Room {
  state: RoomState = { isRefused: false, isComplete: false };

  private loaded?: readonly ChatMessage[];
  private outbox: Outbox;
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
    this.outbox = this.createOutbox();
  }

  private createOutbox(): Outbox {
    return new Outbox({
      chatId: this.chatId,
      userId: this.userId,
      getLoaded: () => this.loaded,
      loadNewest: () => this.loadNewest(),
      isShown: () => this.visibleCount > 0,
      // Input fields must show typed text immediately.
      onChange: () => {
        this.updateState();
        this.notifyListeners();
      },
    });
  }

  get draft(): Draft {
    return this.outbox.draft;
  }

  updateDraft(change: Partial<Draft>): void {
    this.outbox.updateDraft(change);
  }

  setText(text: string): void {
    this.outbox.setText(text);
  }

  /** Returns true if the message arrives. Otherwise it is put back into the draft. */
  send(message: NewMessage): Promise<boolean> {
    return this.outbox.send(message);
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
    return isFresh || !this.isVisible() || (this.loading ?? this.loadNewest());
  }

  private catchUp(loading = this.loadNewest()): void {
    void this.outbox.restoreUnsent(loading);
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
    void this.outbox.persist();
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
    this.session = {};
    this.outbox.stop();
    this.outbox = this.createOutbox();
    this.loaded = undefined;
    this.receivedWhileLoading = [];
    this.lastReadId = undefined;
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
      if (!this.nextLoading) this.outbox.removeAccepted();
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
  readonly getKey = (message: ChatMessage): string => this.outbox.getKey(message);

  private setMessages(messages: readonly ChatMessage[], change?: Partial<RoomState>): void {
    this.loaded = messages.filter(({ id }) => !this.deleted.has(id));
    this.outbox.removeArrived(this.loaded);
    this.updateState(change);
  }

  private updateState(change?: Partial<RoomState>): void {
    const { loaded, state } = this;
    const { outgoing } = this.outbox;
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
