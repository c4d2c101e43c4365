import { Refusal } from '../../../api/chat/graphqlRequests';
import type { ChatMessage } from '../../../api/chat/messages';
import { createMessage } from '../../../api/chat/mutations';
import { createMessageId, readUnsent } from '../../../api/chat/unsent';
import { wait } from '../../../core/async/wait';
import { parseServerTime } from '../../../core/format/time';
import { serverTime } from '../../../core/serverTime';
import { getSender } from '../message/messages';
import { ComposerState, type Draft, joinTexts, type SentMessage } from './ComposerState';

export interface NewMessage {
  type: 'text' | 'gif';
  content: string;
  isPinned?: boolean;
}

/** What the outbox needs from its room. */
interface RoomAccess {
  chatId: string;
  userId: number;
  /** The server's messages, the newest first. Undefined until loaded. */
  getLoaded: () => readonly ChatMessage[] | undefined;
  loadNewest: () => Promise<boolean>;
  isShown: () => boolean;
  /** Called when the draft or `outgoing` has changed. */
  onChange: () => void;
}

/** In ms. Delays before each check whether a message without a response has arrived. */
const ARRIVAL_CHECK_DELAYS = [0, 1500, 4000];
/** In ms. There are no further checks after this time. */
const ARRIVAL_TIMEOUT = 10_000;

const getSendTime = (): string => new Date(serverTime()).toISOString();

/**
 * The user's messages in a room, from the draft until the server lists them:
 * - `outgoing` messages are being sent. The room already shows them.
 * - `unconfirmed` messages got no response. Their texts are back in the draft, but they may have
 *   arrived.
 */
export class Outbox {
  outgoing: readonly SentMessage[] = [];
  private unconfirmed: readonly SentMessage[] = [];
  private readonly composer: ComposerState;
  private queue: Promise<unknown> = Promise.resolve();
  /** List keys by the server's ids, so that a message keeps its row after it has arrived. */
  private readonly rowKeys = new Map<string, string>();
  private isStopped = false;

  constructor(private readonly room: RoomAccess) {
    this.composer = new ComposerState(room.chatId);
  }

  get draft(): Draft {
    return this.composer.draft;
  }

  updateDraft(change: Partial<Draft>): void {
    this.composer.update(change);
    this.room.onChange();
  }

  setText(text: string): void {
    this.composer.setText(text);
    this.room.onChange();
  }

  getKey({ id }: ChatMessage): string {
    return this.rowKeys.get(id) ?? id;
  }

  /** For the logout. Messages that wait for their turn are not sent any more. */
  stop(): void {
    this.isStopped = true;
  }

  /**
   * Shows the message immediately, and returns true if it arrives. Otherwise it is put back into
   * the draft. Messages are sent one after the other, so that they keep their order.
   */
  async send(newMessage: NewMessage): Promise<boolean> {
    const { repliedMessage } = this.draft;
    const sameMessage = this.unconfirmed.find(
      (one) => one.content === newMessage.content && !this.isRepeated(one),
    );
    const resent =
      this.composer.clearForSending(newMessage) ??
      (sameMessage && { messages: [sameMessage], added: '' });
    const message = { ...this.createSentMessage(newMessage, repliedMessage), resent };
    this.outgoing = [message, ...this.outgoing];
    this.room.onChange();
    void this.persist();
    const delivered = this.queue.then(() => this.deliver(message));
    this.queue = delivered;
    const hasArrived = await delivered;
    if (this.isStopped) return false;
    if (!hasArrived) {
      this.removeOutgoing(message);
      this.composer.restoreFailed(message, repliedMessage, this.room.isShown());
    }
    void this.persist();
    this.room.onChange();
    return hasArrived;
  }

  /** True if a message in progress already repeats this one. */
  private isRepeated(message: SentMessage): boolean {
    return this.outgoing.some(({ resent }) => resent?.messages.includes(message));
  }

  private createSentMessage(
    { type, content, isPinned }: NewMessage,
    repliedMessage?: ChatMessage,
  ): SentMessage {
    return {
      id: createMessageId(),
      chatId: this.room.chatId,
      senderId: this.room.userId,
      type,
      content,
      createdAt: getSendTime(),
      replyTo: repliedMessage?.id ?? null,
      replyMessage: repliedMessage && {
        ...repliedMessage,
        teamName: getSender(repliedMessage).teamName ?? '',
      },
      pinComment: isPinned,
      isSending: true,
    };
  }

  private removeOutgoing(message: SentMessage): void {
    this.outgoing = this.outgoing.filter((other) => other !== message);
  }

  private async deliver(message: SentMessage): Promise<boolean> {
    if (this.isStopped) return false;
    // Only the room's messages show whether repeated or equal ones have arrived, and later, whether
    // this one has.
    const isEqual = ({ content }: SentMessage) => content === message.content;
    const isLoadNeeded =
      !!message.resent || this.unconfirmed.some(isEqual) || !this.room.getLoaded();
    if (isLoadNeeded && !(await this.room.loadNewest())) return false;
    if (this.isStopped) return false;
    // Equal messages are lost if they are still missing. This one must not be mistaken for them.
    this.unconfirmed = this.unconfirmed.filter((other) => !isEqual(other));
    this.removeArrivedTexts(message);
    if (!message.content) {
      this.removeOutgoing(message);
      return true;
    }
    message.after = this.room.getLoaded()?.[0]?.createdAt ?? '';
    await this.persist();
    if (this.isStopped) return false;

    const { chatId, senderId, type, content, replyTo = null, pinComment } = message;
    const pinned = pinComment === undefined ? {} : { pinComment: !!pinComment };
    try {
      await createMessage({ chatId, senderId, type, content, replyTo, ...pinned });
    } catch (failure) {
      if (!(failure instanceof Refusal)) return this.checkArrival(message);
      message.refusalReason = failure.message;
      return false;
    }
    if (this.isStopped) return false;
    message.isAccepted = true;
    // Not awaited, so that the next message can be sent.
    void this.room.loadNewest();
    return true;
  }

  /** Removes the texts of repeated messages that have arrived, so that they are not sent again. */
  private removeArrivedTexts(message: SentMessage): void {
    if (!message.resent) return;
    const { messages: repeated, added } = message.resent;
    const missing = repeated.filter(({ hasArrived }) => !hasArrived);
    if (missing.length < repeated.length) message.content = joinTexts(missing, added);
    this.unconfirmed = this.unconfirmed.filter((other) => !missing.includes(other));
  }

  /** After a request without a response, looks for the message on the server. */
  private async checkArrival(message: SentMessage): Promise<boolean> {
    const end = performance.now() + ARRIVAL_TIMEOUT;
    for (const delay of ARRIVAL_CHECK_DELAYS) {
      await wait(delay);
      if (this.isStopped) return false;
      if (message.hasArrived || (await this.room.loadNewest()) || performance.now() > end) break;
    }
    if (!message.hasArrived) this.unconfirmed = [...this.unconfirmed, message];
    return !!message.hasArrived;
  }

  /** Removes the messages that the server lists by now. */
  removeArrived(loaded: readonly ChatMessage[]): void {
    // Of messages with the same text, accepted ones have arrived. Of the others, the first one sent
    // arrives first.
    const sent = [...this.unconfirmed, ...this.outgoing.toReversed()];
    const accepted = sent.filter(({ isAccepted }) => isAccepted);
    for (const message of new Set([...accepted, ...sent])) this.markIfArrived(message, loaded);
    this.composer.removeArrived();
    this.outgoing = this.outgoing.filter(({ hasArrived }) => !hasArrived);
    this.unconfirmed = this.unconfirmed.filter(({ hasArrived }) => !hasArrived);
  }

  private markIfArrived(message: SentMessage, loaded: readonly ChatMessage[]): void {
    const { type, content, senderId, after } = message;
    if (after === undefined) return;
    const serverMessage = loaded.findLast(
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

  /** Called when the latest messages are loaded: they contain all accepted ones. */
  removeAccepted(): void {
    this.outgoing = this.outgoing.filter(({ isAccepted }) => !isAccepted);
  }

  /** Stores the unsent texts, since Android can end the app at any time. */
  persist(): Promise<void> {
    const outgoing = this.outgoing.filter(({ type, isAccepted }) => type === 'text' && !isAccepted);
    return this.composer.persist(outgoing.toReversed());
  }

  /** Restores messages that could not be sent from a notification, or before the app ended. */
  async restoreUnsent(loading: Promise<boolean>): Promise<void> {
    const { composer, room } = this;
    const { chatId, userId: senderId } = room;
    const unsent = await readUnsent(chatId);
    // Some of them may have arrived, so this needs the newest messages.
    if (unsent.some((text) => text.after !== undefined && !composer.isKnown(text))) await loading;
    if (this.isStopped) return;
    const newTexts = unsent.filter((text) => !composer.isKnown(text));
    if (newTexts.length === 0) return;
    const messages = newTexts.map(({ id, text: content, after }): SentMessage => {
      const createdAt = getSendTime();
      return { id, chatId, senderId, type: 'text', content, createdAt, after, isSending: true };
    });
    composer.restoreStored(messages);
    this.unconfirmed = [...this.unconfirmed, ...messages];
    const loaded = room.getLoaded();
    if (loaded) this.removeArrived(loaded);
    void this.persist();
    room.onChange();
  }
}
