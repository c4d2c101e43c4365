export interface Position {
  latitude: number;
  longitude: number;
}

export interface Location {
  /** Whether the phone can find out where it is. */
  isOn: () => Promise<boolean>;
  /** Asks the user to turn that on, in the system's own dialog. False when he declines. */
  turnOn: () => Promise<boolean>;
  /** Where the phone is now, exactly. Fails when that takes longer, in milliseconds. */
  getPosition: (timeout: number) => Promise<Position>;
}
