const listeners = new Set<() => unknown>();

/** For what is kept of chats: it loads with the first of them, so there may be none yet. */
export function onClearChats(listener: () => unknown): void {
  listeners.add(listener);
}

/** The next user shall neither read nor hear what was the last one's. */
export async function clearChats(): Promise<void> {
  await Promise.all([...listeners].map((listener) => listener()));
}
