export interface LoadedSound {
  play: () => void;
  stop: () => void;
  /** Stops it and frees what it holds. */
  release: () => void;
}

export interface Sound {
  /** From an address, or a file packaged with the app, as `require` names it. Fails when it cannot be loaded. */
  load: (source: string | number) => Promise<LoadedSound>;
}
