// The phone and the browser have web sockets of their own; Node 20 has none.
globalThis.WebSocket ??= require('ws').WebSocket;
