let forget: () => Promise<void> = async () => {};

/** For the chat client: it loads with the first chat, so there may be none yet. */
export function onForget(own: () => Promise<void>): void {
  forget = own;
}

/** The next user shall neither read nor hear what was the last one's. */
export const forgetChats = (): Promise<void> => forget();
