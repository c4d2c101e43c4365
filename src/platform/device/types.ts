/** The phone the app runs on. The browser counts as an Android phone of API level 34. */
export interface Device {
  readonly os: 'android' | 'ios';
  /** "Android" or "iOS", as the servers are told. */
  readonly systemName: string;
  readonly apiLevel: number;
  readonly brand: string;
  readonly model: string;
  /** The same for as long as the app stays installed. */
  getUniqueId: () => string;
  vibrate: (milliseconds: number) => void;
  /** Opens a web page, mail, dial or store address outside the app. */
  openUrl: (url: string) => Promise<void>;
}
