/** How many milliseconds a connection may take, and an answer on it. */
const PATIENCE = { connection: 20_000, answer: 10_000 };
/** Servers that never answer are not asked for ever, since each time costs a new connection. */
const DOUBTS = 2;

/**
 * A line can die without a word, mostly while the phone sleeps. So the server is asked now and then, and
 * silence ends the socket, which is then opened anew.
 */
export function createHeartbeat(end: () => void) {
  let hasAnswered = false;
  let doubts = 0;
  let silence: ReturnType<typeof setTimeout> | undefined;
  const hear = () => clearTimeout(silence);
  const wait = (patience: number, isOver = end) => {
    hear();
    silence = setTimeout(isOver, patience);
  };
  return {
    connecting: () => wait(PATIENCE.connection),
    connected: hear,
    ping: (isFromServer: boolean) => {
      if (isFromServer || (!hasAnswered && doubts === DOUBTS)) return;
      wait(PATIENCE.answer, () => {
        doubts += 1;
        end();
      });
    },
    pong: (isFromServer: boolean) => {
      hasAnswered ||= isFromServer;
      if (isFromServer) hear();
    },
    closed: hear,
  };
}
