/** The app store's own prompt for a rating. */
export interface StoreReview {
  /** Where the prompt cannot be shown, the app's page in the store opens instead. Nobody waits for it. */
  request: (storePage: string) => void;
}
