import type { ChatMessage } from '../../../api/chat/messages';
import { createMessageId, storeUnsent, type UnsentMessage } from '../../../api/chat/unsent';
import { failureToast } from '../../../api/toast';
import { store } from '../../../core/store';

/** A message of the user's from the moment when it is sent. */
export interface SentMessage extends ChatMessage {
  /** It is on its way. */
  isSending: true;
  /** What it says once more, since that had come back, and what was added. */
  resent?: { messages: readonly SentMessage[]; added: string };
  /** The time of the newest message when this one was sent: only a later one can be this one. */
  after?: string;
  /** The server has taken it, though the room may not have said so yet. */
  isAccepted?: boolean;
  hasArrived?: boolean;
  /** In the server's words. Empty if it gave none. */
  refusalReason?: string;
}

/** What is about to be sent. It stays when the room is left. */
export interface Draft {
  text: string;
  /** The message that the next one answers. */
  repliedMessage?: ChatMessage;
  /** Why something is here again that was sent already. */
  notice?: string;
}

/** For so many milliseconds the phone may not show yet what has come back. */
const RENDER_DELAY = 500;
/** So many letters of a message say which one is meant. */
const MAX_QUOTE_LENGTH = 40;

const quote = (text: string): string =>
  text.length > MAX_QUOTE_LENGTH ? `${text.slice(0, MAX_QUOTE_LENGTH).trimEnd()}…` : text;

/** These, in their order, and what was typed after them. */
export const joinTexts = (messages: readonly ChatMessage[], typed = ''): string =>
  [...messages.map(({ content }) => content), typed].filter(Boolean).join(' ');

/** Where messages are written, and where they are again when they could not be sent. */
export class ComposerState {
  draft: Draft = { text: '' };

  /** The messages whose texts stand at the beginning. */
  private restored: readonly SentMessage[] = [];
  private restoredAt = -Infinity;
  /** The text when something last came back or went. */
  private restoredText = '';
  /** What waits on the phone in case that the app ends, and the ids of all that ever did. */
  private storedJson = '[]';
  private readonly knownIds = new Set<string>();
  /** What was typed waits there, too, since something has come back. */
  private isDraftStored = false;
  private readonly draftId = createMessageId();

  constructor(private readonly chatId: string) {}

  update(change: Partial<Draft>): void {
    this.draft = { ...this.draft, ...change };
  }

  /** The user sees this now. What came back in the same moment may not have stood there yet. */
  setText(text: string): void {
    const isRestoredTextMissing =
      performance.now() - this.restoredAt < RENDER_DELAY &&
      !text.includes(joinTexts(this.restored)) &&
      !(text && this.draft.text.startsWith(text));
    if (!isRestoredTextMissing) return this.update({ text, notice: undefined });
    this.restoredAt = performance.now();
    this.update({ text: joinTexts(this.restored, text) });
  }

  /** What is sent is here no more. Answers what it says once more. */
  clearForSending({ type, content }: Pick<ChatMessage, 'type' | 'content'>): SentMessage['resent'] {
    const { draft, restored } = this;
    if (type !== 'text') {
      this.draft = { text: draft.text };
      return undefined;
    }
    this.draft = { text: '' };
    this.restored = [];
    const before = joinTexts(restored);
    if (!before || !content.startsWith(before)) return undefined;
    return { messages: restored, added: content.slice(before.length).trimStart() };
  }

  /** The message was not sent. Who is elsewhere is told there. */
  restoreFailed(
    message: SentMessage,
    repliedMessage: ChatMessage | undefined,
    isChatVisible: boolean,
  ): void {
    const isText = message.type === 'text';
    const kind = isText ? 'message' : 'GIF';
    const advice = message.refusalReason || 'Please try again.';
    this.prepend(isText ? [message] : [], `The ${kind} was not sent. ${advice}`);
    this.update({ repliedMessage: this.draft.repliedMessage ?? repliedMessage });
    if (isChatVisible) return;
    const isSaved = isText && !message.refusalReason;
    const description = isSaved ? `“${quote(message.content)}” is saved in the chat.` : advice;
    store.dispatch(failureToast(isText ? 'Message not sent' : 'GIF not sent', description));
  }

  /** What waited on the phone, from before the app ended or from a notification, is here again. */
  restoreStored(unsent: readonly SentMessage[]): void {
    unsent.forEach(({ id }) => this.knownIds.add(id));
    this.prepend(unsent, 'The message was not sent. Please try again.');
  }

  private prepend(messages: readonly SentMessage[], notice: string): void {
    // What the writer has changed is his own.
    if (!this.draft.text.startsWith(joinTexts(this.restored))) this.restored = [];
    if (messages.length > 0) this.replaceRestored([...this.restored, ...messages]);
    this.update({ notice });
    this.restoredAt = performance.now();
  }

  /** What has arrived after all goes again, unless the writer has changed something. */
  removeArrived(): void {
    const missing = this.restored.filter(({ hasArrived }) => !hasArrived);
    const isUnchanged = this.draft.text === this.restoredText;
    if (isUnchanged && missing.length < this.restored.length) this.replaceRestored(missing);
  }

  /** Puts the texts of these before what was typed since. */
  private replaceRestored(restored: readonly SentMessage[]): void {
    const { text } = this.draft;
    const before = joinTexts(this.restored);
    const typed = text.startsWith(before) ? text.slice(before.length).trimStart() : text;
    this.restored = restored;
    this.restoredText = joinTexts(restored, typed);
    const isAllTyped = restored.length === 0;
    this.draft = { ...(isAllTyped ? {} : this.draft), text: this.restoredText };
  }

  /** Whether what waits on the phone under this id has been seen to here. */
  readonly isKnown = ({ id }: UnsentMessage): boolean => this.knownIds.has(id);

  /**
   * What is on its way waits on the phone until it has arrived, and what has come back until it has been
   * sent or deleted, with all that was typed to it.
   */
  async persist(outgoing: readonly SentMessage[]): Promise<void> {
    const { text } = this.draft;
    this.isDraftStored = text !== '' && (this.isDraftStored || this.restored.length > 0);
    const isUnchanged = text.startsWith(joinTexts(this.restored));
    const restored = this.isDraftStored && isUnchanged ? this.restored : [];
    const typed = text.slice(joinTexts(restored).length).trimStart();
    const texts: UnsentMessage[] = [...outgoing, ...restored].map(({ id, content, after }) => ({
      id,
      text: content,
      after,
    }));
    if (this.isDraftStored && typed) texts.push({ id: this.draftId, text: typed });
    const storedJson = JSON.stringify(texts);
    if (storedJson === this.storedJson) return;
    this.storedJson = storedJson;
    texts.forEach(({ id }) => this.knownIds.add(id));
    await storeUnsent(this.chatId, texts, this.knownIds);
  }
}
