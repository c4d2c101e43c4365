const listeners = new Set<() => unknown>();

/** Registers modules that keep data of chats. They are loaded with the first chat. */
export function onClearChats(listener: () => unknown): void {
  listeners.add(listener);
}

/** Removes all data of chats after a logout, and closes the connection. */
export async function clearChats(): Promise<void> {
  await Promise.all([...listeners].map((listener) => listener()));
}
