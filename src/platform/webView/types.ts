import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  /** Goes back in the view's own history. */
  goBack: () => void;
  /** Also works if the page could not be loaded. */
  reload: () => void;
}

interface PageState {
  isLoading: boolean;
  canGoBack: boolean;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: { uri: string } | { html: string };
  /** Runs in each page after it has loaded. */
  script?: string;
  onLoad?: () => void;
  onError?: () => void;
  /** Called for messages that a page posts to the app. */
  onMessage?: (text: string) => void;
  /** Called for each page that the user opens. Browsers don't report all of them. */
  onNavigate?: (url: string, page: PageState) => void;
  /**
   * Returns true if a link should open in this view. By default, web pages do, and the phone opens
   * all other links.
   */
  shouldLoad?: (url: string) => boolean;
  style?: StyleProp<ViewStyle>;
}
