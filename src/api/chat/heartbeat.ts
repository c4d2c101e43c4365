/** How many milliseconds a connection may take, and an answer on it. */
const TIMEOUTS = { connection: 20_000, response: 10_000 };
/** Servers that never answer are not asked for ever, since each time costs a new connection. */
const MAX_UNANSWERED_PINGS = 2;

/**
 * A line can die without a word, mostly while the phone sleeps. So the server is asked now and then, and
 * silence ends the socket, which is then opened anew.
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
