const { WebSocket } = require('ws');

/** Node 20 has no `WebSocket`, unlike phones and browsers. */
globalThis.WebSocket ??= class extends WebSocket {
  constructor(...args) {
    super(...args);
    // Without a listener, `ws` would throw errors, which phones and browsers don't.
    this.on('error', () => {});
  }
};
