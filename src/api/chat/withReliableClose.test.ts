import { withReliableClose } from './withReliableClose';

/** As on Android, where only an open line can be closed. */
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

test.each([true, false])('a socket that is still wanted: %s', (staysOpen) => {
  const socket = new (withReliableClose(AndroidSocket as never))(
    'wss://chat',
  ) as unknown as AndroidSocket;
  if (!staysOpen) socket.close();
  socket.open();
  expect(socket.isOpen).toBe(staysOpen);
});
