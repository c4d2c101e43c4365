export interface LoadedSound {
  play: () => void;
  stop: () => void;
  /** Stops the sound and frees its memory. */
  release: () => void;
}

export interface Sound {
  /** Loads a URL, or a bundled file by its `require` id. Rejects if that fails. */
  load: (source: string | number) => Promise<LoadedSound>;
}
