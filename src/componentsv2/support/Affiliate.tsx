import { useEffect, useRef, useState } from 'react';

import { withQuery } from '../../api/http/request';
import { appStorage } from '../../core/storage/storage';
import { affiliateHost } from '../../core/webSite';
import type { WebViewHandle } from '../../platform/webView/types';
import type { AppScreenProps } from '../../shell/wrappers';
import { Screen } from '../../ui/layout/Screen';
import { WebPage } from '../../ui/layout/WebPage';
import { palette } from '../../ui/theme/palette';
import { ClosingHeader } from './web/ClosingHeader';

/** Shows the web page with statistics about the user's referrals. */
export function Affiliate({ navigation, userReducer }: AppScreenProps) {
  const { team_name } = userReducer.userData;
  const view = useRef<WebViewHandle>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  const [token, setToken] = useState<string | null>(null);
  useEffect(() => {
    void appStorage.get('accesstoken').then(setToken);
  }, []);

  return (
    <Screen
      bgColor={palette.darkforeground}
      header={<ClosingHeader title="Affiliate Stats" onClose={navigation.goBack} />}
      onBack={() => (canGoBack ? view.current?.goBack() : navigation.goBack())}
    >
      {token !== null && (
        <WebPage
          ref={view}
          // The page identifies the user by the token, so this URL is neither logged nor reported.
          source={{ uri: withQuery(`${affiliateHost}/home`, { team_name, token }) }}
          onNavigate={(_url, page) => setCanGoBack(page.canGoBack)}
        />
      )}
    </Screen>
  );
}
