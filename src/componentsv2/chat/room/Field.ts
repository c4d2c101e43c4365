import type { ChatMessage } from '../../../api/chat/messages';
import { createMessageId, storeUnsent, type UnsentMessage } from '../../../api/chat/unsent';
import { failureToast } from '../../../api/toast';
import { store } from '../../../core/store';

/** A message of the user's from the moment when it is sent. */
export interface SentMessage extends ChatMessage {
  /** It is on its way. */
  isSending: true;
  /** What it says once more, since that had come back, and what was added. */
  repeated?: { messages: readonly SentMessage[]; added: string };
  /** The time of the newest message when this one was sent: only a later one can be this one. */
  after?: string;
  /** The server has taken it, though the room may not have said so yet. */
  isTaken?: boolean;
  hasArrived?: boolean;
  /** In the server's words. Empty if it gave none. */
  refusalReason?: string;
}

/** What is about to be sent. It stays when the room is left. */
export interface Draft {
  text: string;
  /** The message that the next one answers. */
  answered?: ChatMessage;
  /** Why something is here again that was sent already. */
  notice?: string;
}

/** For so many milliseconds the phone may not show yet what has come back. */
const UNSEEN = 500;
/** So many letters of a message say which one is meant. */
const QUOTED = 40;

const quote = (text: string): string =>
  text.length > QUOTED ? `${text.slice(0, QUOTED).trimEnd()}…` : text;

/** These, in their order, and what was typed after them. */
export const textOf = (messages: readonly ChatMessage[], typed = ''): string =>
  [...messages.map(({ content }) => content), typed].filter(Boolean).join(' ');

/** Where messages are written, and where they are again when they could not be sent. */
export class Field {
  draft: Draft = { text: '' };

  /** The messages whose texts stand at the beginning. */
  private returned: readonly SentMessage[] = [];
  private returnedAt = -Infinity;
  /** The text when something last came back or went. */
  private givenBack = '';
  /** What waits on the phone in case that the app ends, and the ids of all that ever did. */
  private kept = '[]';
  private readonly known = new Set<string>();
  /** What was typed waits there, too, since something has come back. */
  private isDraftKept = false;
  private readonly draftId = createMessageId();

  constructor(private readonly chatId: string) {}

  write(change: Partial<Draft>): void {
    this.draft = { ...this.draft, ...change };
  }

  /** The user sees this now. What came back in the same moment may not have stood there yet. */
  type(text: string): void {
    const isUnseen =
      performance.now() - this.returnedAt < UNSEEN &&
      !text.includes(textOf(this.returned)) &&
      !(text && this.draft.text.startsWith(text));
    if (!isUnseen) return this.write({ text, notice: undefined });
    this.returnedAt = performance.now();
    this.write({ text: textOf(this.returned, text) });
  }

  /** What is sent is here no more. Answers what it says once more. */
  take({ type, content }: Pick<ChatMessage, 'type' | 'content'>): SentMessage['repeated'] {
    const { draft, returned } = this;
    if (type !== 'text') {
      this.draft = { text: draft.text };
      return undefined;
    }
    this.draft = { text: '' };
    this.returned = [];
    const before = textOf(returned);
    if (!before || !content.startsWith(before)) return undefined;
    return { messages: returned, added: content.slice(before.length).trimStart() };
  }

  /** The message was not sent. Who is elsewhere is told there. */
  giveBack(message: SentMessage, answered: ChatMessage | undefined, isSeen: boolean): void {
    const isText = message.type === 'text';
    const what = isText ? 'message' : 'GIF';
    const advice = message.refusalReason || 'Please try again.';
    this.putBack(isText ? [message] : [], `The ${what} was not sent. ${advice}`);
    this.write({ answered: this.draft.answered ?? answered });
    if (isSeen) return;
    const isSaved = isText && !message.refusalReason;
    const rest = isSaved ? `“${quote(message.content)}” is saved in the chat.` : advice;
    store.dispatch(failureToast(isText ? 'Message not sent' : 'GIF not sent', rest));
  }

  /** What waited on the phone, from before the app ended or from a notification, is here again. */
  restore(waiting: readonly SentMessage[]): void {
    waiting.forEach(({ id }) => this.known.add(id));
    this.putBack(waiting, 'The message was not sent. Please try again.');
  }

  private putBack(messages: readonly SentMessage[], notice: string): void {
    // What the writer has changed is his own.
    if (!this.draft.text.startsWith(textOf(this.returned))) this.returned = [];
    if (messages.length > 0) this.begin([...this.returned, ...messages]);
    this.write({ notice });
    this.returnedAt = performance.now();
  }

  /** What has arrived after all goes again, unless the writer has changed something. */
  withdrawArrived(): void {
    const missing = this.returned.filter(({ hasArrived }) => !hasArrived);
    const isAsItWas = this.draft.text === this.givenBack;
    if (isAsItWas && missing.length < this.returned.length) this.begin(missing);
  }

  /** Puts the texts of these before what was typed since. */
  private begin(returned: readonly SentMessage[]): void {
    const { text } = this.draft;
    const before = textOf(this.returned);
    const typed = text.startsWith(before) ? text.slice(before.length).trimStart() : text;
    this.returned = returned;
    this.givenBack = textOf(returned, typed);
    const isAllTyped = returned.length === 0;
    this.draft = { ...(isAllTyped ? {} : this.draft), text: this.givenBack };
  }

  /** Whether what waits on the phone under this id has been seen to here. */
  readonly isKnown = ({ id }: UnsentMessage): boolean => this.known.has(id);

  /**
   * What is on its way waits on the phone until it has arrived, and what has come back until it has been
   * sent or deleted, with all that was typed to it.
   */
  async keep(sent: readonly SentMessage[]): Promise<void> {
    const { text } = this.draft;
    this.isDraftKept = text !== '' && (this.isDraftKept || this.returned.length > 0);
    const isAsItWas = text.startsWith(textOf(this.returned));
    const returned = this.isDraftKept && isAsItWas ? this.returned : [];
    const typed = text.slice(textOf(returned).length).trimStart();
    const texts: UnsentMessage[] = [...sent, ...returned].map(({ id, content, after }) => ({
      id,
      text: content,
      after,
    }));
    if (this.isDraftKept && typed) texts.push({ id: this.draftId, text: typed });
    const kept = JSON.stringify(texts);
    if (kept === this.kept) return;
    this.kept = kept;
    texts.forEach(({ id }) => this.known.add(id));
    await storeUnsent(this.chatId, texts, this.known);
  }
}
