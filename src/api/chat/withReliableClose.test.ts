import { withReliableClose } from './withReliableClose';

/** As on Android, where only an open line can be closed. */
class Phone extends EventTarget {
  isOpen = false;

  close(): void {
    this.isOpen = false;
  }

  open(): void {
    this.isOpen = true;
    this.dispatchEvent(new Event('open'));
  }
}

test.each([true, false])('a socket that is still wanted: %s', (isWanted) => {
  const socket = new (withReliableClose(Phone as never))('wss://chat') as unknown as Phone;
  if (!isWanted) socket.close();
  socket.open();
  expect(socket.isOpen).toBe(isWanted);
});
