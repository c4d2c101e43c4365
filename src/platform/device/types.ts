/** Browsers pretend to be an Android phone with API level 34. */
export interface Device {
  readonly os: 'android' | 'ios';
  /** "Android" or "iOS", as sent to the servers. */
  readonly systemName: string;
  readonly apiLevel: number;
  readonly brand: string;
  readonly model: string;
  /** Does not change until the app is uninstalled. */
  getUniqueId: () => string;
  vibrate: (milliseconds: number) => void;
  /** Opens a web page, or an app for a mailto, tel or store URL. */
  openUrl: (url: string) => Promise<void>;
}
