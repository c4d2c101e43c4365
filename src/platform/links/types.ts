export interface ShortLinkRequest {
  link: string;
  /** The domain of the short link. */
  domain: string;
  androidPackage: string;
  campaign: string;
}

/** Links that open the app. */
export interface Links {
  /** The link that has started the app. */
  getInitialUrl: () => Promise<string | null>;
  /** Called for links that are opened while the app runs. */
  subscribe: (listener: (url: string) => void) => () => void;
  shorten: (request: ShortLinkRequest) => Promise<string>;
}
