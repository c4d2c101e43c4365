export interface LoadedSound {
  play: () => void;
  stop: () => void;
  /** Stops it and frees what it holds. */
  release: () => void;
}

export interface Sound {
  /** Fails when the sound cannot be loaded. */
  load: (url: string) => Promise<LoadedSound>;
}
