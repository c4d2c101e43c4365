import type { ChatMessage } from '../../../api/chat/messages';
import { createMessageId, storeUnsent, type UnsentMessage } from '../../../api/chat/unsent';
import { failureToast } from '../../../api/toast';
import { store } from '../../../core/store';

/** A message of the user, from the moment it is sent. */
export interface SentMessage extends ChatMessage {
  isSending: true;
  /** Failed messages at the start of this one, and the text that the user has added to them. */
  resent?: { messages: readonly SentMessage[]; added: string };
  /**
   * The time of the newest message when this one was sent. Only a later message can be this one.
   */
  after?: string;
  /** True if the server has accepted the message, even if the room does not list it yet. */
  isAccepted?: boolean;
  hasArrived?: boolean;
  /** The server's error message. Empty if it sent none. */
  refusalReason?: string;
}

/** The unfinished message. It is kept when the chat is closed. */
export interface Draft {
  text: string;
  repliedMessage?: ChatMessage;
  /** Explains why a failed message is back in the input field. */
  notice?: string;
}

/** In ms. For this time after a text was sent or restored, the input field may show the old one. */
const RENDER_DELAY = 500;
/** Longer messages are truncated in toasts. */
const MAX_QUOTE_LENGTH = 40;

const quote = (text: string): string =>
  text.length > MAX_QUOTE_LENGTH ? `${text.slice(0, MAX_QUOTE_LENGTH).trimEnd()}…` : text;

export const joinTexts = (messages: readonly ChatMessage[], typed = ''): string =>
  [...messages.map(({ content }) => content), typed].filter(Boolean).join(' ');

/**
 * Returns the text that the user has added to the restored messages. Undefined if they were edited,
 * such as "5" to "5pm": the text is treated as typed then.
 */
function getAddedText(text: string, restored: readonly ChatMessage[]): string | undefined {
  const before = joinTexts(restored);
  const added = text.slice(before.length);
  const isLastWordEdited = /\S$/.test(before) && /^\S/.test(added);
  return text.startsWith(before) && !isLastWordEdited ? added.trimStart() : undefined;
}

/**
 * Until a message that repeats others is sent, they stay separate: some of them may have arrived.
 */
function getUnsentParts(message: SentMessage): readonly SentMessage[] {
  const { resent, after } = message;
  if (!resent || after !== undefined) return [message];
  const { messages, added } = resent;
  return added ? [...messages, { ...message, content: added, resent: undefined }] : messages;
}

/** The input field's state. Messages that could not be sent are put back into it. */
export class ComposerState {
  draft: Draft = { text: '' };

  /** Failed messages whose texts are at the start of the draft. */
  private restored: readonly SentMessage[] = [];
  private restoredAt = -Infinity;
  /** The draft's text when `restored` last changed. */
  private restoredText = '';
  /** Empty once the input field no longer shows it. */
  private sentText = '';
  private sentAt = -Infinity;
  /** The unsent texts in the phone's storage, and the ids of all that were ever stored there. */
  private storedJson = '[]';
  private readonly knownIds = new Set<string>();
  /** True if the typed text is stored as well. This starts when a message is restored. */
  private isDraftStored = false;
  private readonly draftId = createMessageId();

  constructor(private readonly chatId: string) {}

  update(change: Partial<Draft>): void {
    this.draft = { ...this.draft, ...change };
  }

  /** Called when the user types. Keeps restored text that the input field did not show yet. */
  setText(typed: string): void {
    const text = this.removeSentText(typed);
    const isRestoredTextMissing =
      performance.now() - this.restoredAt < RENDER_DELAY &&
      !text.includes(joinTexts(this.restored)) &&
      !(text && this.draft.text.startsWith(text));
    if (!isRestoredTextMissing) {
      // The next text is a new one, even if it starts with the same words.
      if (!text) this.restored = [];
      return this.update({ text, notice: undefined });
    }
    this.restoredAt = performance.now();
    this.update({ text: joinTexts(this.restored, text) });
  }

  /** On a busy phone, the first letters of the next message follow the text that was just sent. */
  private removeSentText(typed: string): string {
    const isStillShown =
      performance.now() - this.sentAt < RENDER_DELAY &&
      typed.length > this.sentText.length &&
      typed.startsWith(this.sentText + this.draft.text);
    if (!isStillShown) this.sentText = '';
    return typed.slice(this.sentText.length);
  }

  /** Clears the draft. Returns the failed messages that the new one repeats. */
  clearForSending({ type, content }: Pick<ChatMessage, 'type' | 'content'>): SentMessage['resent'] {
    const { draft, restored } = this;
    if (type !== 'text') {
      this.draft = { text: draft.text };
      return undefined;
    }
    this.draft = { text: '' };
    this.restored = [];
    this.sentText = content;
    this.sentAt = performance.now();
    const added = getAddedText(content, restored);
    return restored.length === 0 || added === undefined ? undefined : { messages: restored, added };
  }

  /** Puts a failed message back into the draft. If the chat is not visible, a toast says so. */
  restoreFailed(
    message: SentMessage,
    repliedMessage: ChatMessage | undefined,
    isChatVisible: boolean,
  ): void {
    const isText = message.type === 'text';
    const kind = isText ? 'message' : 'GIF';
    const advice = message.refusalReason || 'Please try again.';
    this.prepend(isText ? getUnsentParts(message) : [], `The ${kind} was not sent. ${advice}`);
    this.update({ repliedMessage: this.draft.repliedMessage ?? repliedMessage });
    if (isChatVisible) return;
    const isSaved = isText && !message.refusalReason;
    const description = isSaved ? `“${quote(message.content)}” is saved in the chat.` : advice;
    store.dispatch(failureToast(isText ? 'Message not sent' : 'GIF not sent', description));
  }

  /** Adds messages that could not be sent from a notification, or before the app ended. */
  restoreStored(unsent: readonly SentMessage[]): void {
    unsent.forEach(({ id }) => this.knownIds.add(id));
    this.prepend(unsent, 'The message was not sent. Please try again.');
  }

  private prepend(messages: readonly SentMessage[], notice: string): void {
    if (getAddedText(this.draft.text, this.restored) === undefined) this.restored = [];
    if (messages.length > 0) this.replaceRestored([...this.restored, ...messages]);
    this.update({ notice });
    this.restoredAt = performance.now();
    this.sentText = '';
  }

  /** Removes restored messages that have arrived, unless the user has changed the text. */
  removeArrived(): void {
    const missing = this.restored.filter(({ hasArrived }) => !hasArrived);
    const isUnchanged = this.draft.text === this.restoredText;
    if (isUnchanged && missing.length < this.restored.length) this.replaceRestored(missing);
  }

  /** Replaces the restored texts at the start of the draft, and keeps the typed text after them. */
  private replaceRestored(restored: readonly SentMessage[]): void {
    const { text } = this.draft;
    const typed = getAddedText(text, this.restored) ?? text;
    this.restored = restored;
    this.restoredText = joinTexts(restored, typed);
    const isAllTyped = restored.length === 0;
    this.draft = { ...(isAllTyped ? {} : this.draft), text: this.restoredText };
  }

  /** True if the text was stored or restored by this object. */
  readonly isKnown = ({ id }: UnsentMessage): boolean => this.knownIds.has(id);

  /**
   * Stores messages until they have arrived, and restored texts until they are sent or deleted.
   * Otherwise they would be lost if Android ends the app.
   */
  async persist(outgoing: readonly SentMessage[]): Promise<void> {
    const { text } = this.draft;
    this.isDraftStored = text !== '' && (this.isDraftStored || this.restored.length > 0);
    const added = getAddedText(text, this.restored);
    const restored = this.isDraftStored && added !== undefined ? this.restored : [];
    const typed = added ?? text;
    const unsent = [...outgoing.flatMap(getUnsentParts), ...restored];
    const texts = unsent.map(({ id, content, after }): UnsentMessage => ({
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
