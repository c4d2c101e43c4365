interface RestartControl {
  hold: () => void;
  allow: () => void;
  /** Restarts immediately, or as soon as restarts are allowed. */
  restart: () => void;
}

export function createRestartControl(reload: () => void): RestartControl {
  let isHeld = false;
  let isRestartPending = false;
  return {
    hold() {
      isHeld = true;
    },
    allow() {
      isHeld = false;
      if (!isRestartPending) return;
      isRestartPending = false;
      reload();
    },
    restart() {
      if (isHeld) isRestartPending = true;
      else reload();
    },
  };
}
