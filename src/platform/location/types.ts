export interface Position {
  latitude: number;
  longitude: number;
}

export interface Location {
  /** True if location is enabled on the phone. */
  isOn: () => Promise<boolean>;
  /** Asks the user to enable location, in a dialog of the system. Returns false if they decline. */
  turnOn: () => Promise<boolean>;
  /** `timeout` is in ms. */
  getPosition: (timeout: number) => Promise<Position>;
}
