import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  /** One page back in the view's own history. */
  goBack: () => void;
  /** Loads the page anew that is shown, or that could not be loaded. */
  reload: () => void;
}

/** What the view is about while the user moves from page to page. */
interface PageState {
  isLoading: boolean;
  /** There is an earlier page. */
  canGoBack: boolean;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: { uri: string } | { html: string };
  /** Runs in each page once it has loaded. */
  script?: string;
  /** A page has loaded. */
  onLoad?: () => void;
  /** A page could not be loaded. */
  onError?: () => void;
  /** A text that the page posts to the app. */
  onMessage?: (text: string) => void;
  /** Every page that the user comes to, as far as the system tells. */
  onNavigate?: (url: string, page: PageState) => void;
  /**
   * Whether an address that the page leads to loads here. Without it those of the web do, and the phone
   * opens all others.
   */
  shouldLoad?: (url: string) => boolean;
  style?: StyleProp<ViewStyle>;
}
