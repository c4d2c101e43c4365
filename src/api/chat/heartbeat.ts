/** In ms. */
const TIMEOUTS = { connection: 20_000, response: 10_000 };
/**
 * Some servers never respond to pings. They get no more than these, since each one costs a new
 * connection.
 */
const MAX_UNANSWERED_PINGS = 2;

/**
 * Closes the socket if the server does not respond to a ping, so that the client reconnects.
 * Connections may die without an event, mostly while the phone sleeps.
 */
export function createHeartbeat(closeSocket: () => void) {
  let hasResponded = false;
  let unansweredPings = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const stopTimer = () => clearTimeout(timer);
  const startTimer = (timeout: number, onTimeout = closeSocket) => {
    stopTimer();
    timer = setTimeout(onTimeout, timeout);
  };
  return {
    connecting: () => startTimer(TIMEOUTS.connection),
    connected: stopTimer,
    ping: (isFromServer: boolean) => {
      if (isFromServer || (!hasResponded && unansweredPings === MAX_UNANSWERED_PINGS)) return;
      startTimer(TIMEOUTS.response, () => {
        unansweredPings += 1;
        closeSocket();
      });
    },
    pong: (isFromServer: boolean) => {
      hasResponded ||= isFromServer;
      if (isFromServer) stopTimer();
    },
    closed: stopTimer,
  };
}
