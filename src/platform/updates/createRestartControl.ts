interface Restarts {
  hold: () => void;
  allow: () => void;
  /** Restarts now, or as soon as it is allowed. */
  restart: () => void;
}

export function createRestartControl(reload: () => void): Restarts {
  let isHeld = false;
  let isWaiting = false;
  return {
    hold() {
      isHeld = true;
    },
    allow() {
      isHeld = false;
      if (!isWaiting) return;
      isWaiting = false;
      reload();
    },
    restart() {
      if (isHeld) isWaiting = true;
      else reload();
    },
  };
}
