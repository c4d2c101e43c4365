export interface ShortLinkRequest {
  /** The address that the short link leads to. */
  link: string;
  /** The domain that short links live under. */
  domain: string;
  androidPackage: string;
  campaign: string;
}

/** Links that open the app. */
export interface Links {
  /** The link that started the app, if one did. */
  getInitialUrl: () => Promise<string | null>;
  /** Links opened while the app runs. */
  subscribe: (listener: (url: string) => void) => () => void;
  shorten: (request: ShortLinkRequest) => Promise<string>;
}
