/**
 * On Android, a socket that is closed while it connects opens anyway, and would stay open beside
 * its replacement. This one closes itself then.
 */
export const withReliableClose = (Socket: typeof WebSocket) =>
  class extends Socket {
    private isClosed = false;

    constructor(url: string | URL, protocols?: string | string[]) {
      super(url, protocols);
      this.addEventListener('open', () => {
        if (this.isClosed) super.close();
      });
    }

    override close(code?: number, reason?: string): void {
      this.isClosed = true;
      super.close(code, reason);
    }
  };
