const { WebSocket } = require('ws');

/** The phone and the browser have web sockets of their own; Node 20 has none. */
globalThis.WebSocket ??= class extends WebSocket {
  constructor(...args) {
    super(...args);
    // Theirs only tell of an error. This one would throw it where nobody listens any more.
    this.on('error', () => {});
  }
};
