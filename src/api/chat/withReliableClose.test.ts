import { withReliableClose } from './withReliableClose';

/** Like sockets on Android, which can only be closed once they are open. */
class AndroidSocket extends EventTarget {
  isOpen = false;

  close(): void {
    this.isOpen = false;
  }

  open(): void {
    this.isOpen = true;
    this.dispatchEvent(new Event('open'));
  }
}

test.each([true, false])(
  'a socket stays open after it connects unless it was closed before: %s',
  (staysOpen) => {
    const socket = new (withReliableClose(AndroidSocket as never))(
      'wss://chat',
    ) as unknown as AndroidSocket;
    if (!staysOpen) socket.close();
    socket.open();
    expect(socket.isOpen).toBe(staysOpen);
  },
);
