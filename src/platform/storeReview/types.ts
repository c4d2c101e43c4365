/** The app store's rating dialog. */
export interface StoreReview {
  /** If the dialog is not available, opens the app's page in the store. */
  request: (storePage: string) => void;
}
