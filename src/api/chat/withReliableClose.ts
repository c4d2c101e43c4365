/**
 * A socket that was closed before it had opened opens on Android all the same, and would stay beside the
 * one that has taken its place.
 */
export const withReliableClose = (Socket: typeof WebSocket) =>
  class extends Socket {
    private isClosed = false;

    constructor(address: string | URL, protocols?: string | string[]) {
      super(address, protocols);
      this.addEventListener('open', () => {
        if (this.isClosed) super.close();
      });
    }

    override close(code?: number, reason?: string): void {
      this.isClosed = true;
      super.close(code, reason);
    }
  };
