const PATIENCE = 10_000;

/**
 * A line can die without a word, mostly while the phone sleeps. So the server is asked now and then, and
 * one that has always answered and does no more ends the socket, which is then opened anew.
 */
export function pulse(end: () => void) {
  let answers = false;
  let silence: ReturnType<typeof setTimeout> | undefined;
  return {
    ping: (isFromServer: boolean) => {
      if (!isFromServer && answers) silence = setTimeout(end, PATIENCE);
    },
    pong: (isFromServer: boolean) => {
      answers ||= isFromServer;
      if (isFromServer) clearTimeout(silence);
    },
    closed: () => clearTimeout(silence),
  };
}
