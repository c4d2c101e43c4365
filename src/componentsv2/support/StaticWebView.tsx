import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { reportArticleView } from '../../api/articleViews';
import { device } from '../../platform/device';
import type { WebViewHandle } from '../../platform/webView/types';
import { AppStatusBar } from '../../shell/AppStatusBar';
import { type Routes, useIsFocused } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { AboveKeyboard } from '../../ui/layout/AboveKeyboard';
import { Screen } from '../../ui/layout/Screen';
import { WebPage } from '../../ui/layout/WebPage';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { palette } from '../../ui/theme/palette';
import { ClosingHeader } from './web/ClosingHeader';
import { LoadingLine } from './web/LoadingLine';
import { addUserId, getExternalUrl, getStylingScript } from './web/pageRules';

export function StaticWebView({
  navigation,
  userReducer,
}: AppScreenProps<Routes['StaticWebView']>) {
  const { title, webUrl, from, articleId } = navigation.state.params ?? {};
  const { id, user_id: otherId } = userReducer.userData;
  const isNft = from === 'nftglimmo';
  const isChat = title === 'Chat with us';
  /** Leaving would end a game or a purchase, so the user has to confirm it. */
  const isGuarded = !!from && from !== 'academy';

  const view = useRef<WebViewHandle>(null);
  const [{ isLoading, canGoBack }, setPage] = useState({ isLoading: false, canGoBack: false });
  const [isAlertShown, setAlertShown] = useState(false);
  const guard = useUnsavedChangesGuard(isGuarded);
  const isFocused = useIsFocused();

  const reportView = () => {
    if (from === 'academy' && articleId !== undefined) reportArticleView(articleId);
  };
  const reportFirstView = useEffectEvent(reportView);
  useEffect(() => reportFirstView(), []);

  const goBack = () => {
    if (canGoBack) view.current?.goBack();
    else if (isGuarded) setAlertShown(true);
    else navigation.goBack();
  };
  const leave = () => {
    setAlertShown(false);
    if (isNft) navigation.goBack();
    else navigation.leaveFor('MatchesList');
  };
  const shouldLoad = (url: string) => {
    const externalUrl = getExternalUrl(url);
    if (externalUrl) void device.openUrl(externalUrl).catch(() => {});
    return !externalUrl;
  };

  return (
    <Screen
      bgColor={isNft ? '#d4deec' : palette.darkforeground}
      onBack={goBack}
      header={
        isNft ? null : (
          <ClosingHeader
            title={title}
            bgColor={title === 'Fair Play Hub' ? 'transparent' : undefined}
            onClose={isGuarded ? goBack : navigation.goBack}
          />
        )
      }
    >
      {isFocused && <AppStatusBar visible={isChat} />}
      <AboveKeyboard>
        <WebPage
          ref={view}
          source={webUrl ? { uri: addUserId(webUrl, id ?? otherId) } : { html: '' }}
          script={getStylingScript(webUrl)}
          shouldLoad={shouldLoad}
          onLoad={reportView}
          onNavigate={(url, page) => {
            setPage(page);
            if (isNft && !page.isLoading && url.includes('/close')) view.current?.goBack();
          }}
        />
      </AboveKeyboard>
      {isChat && <View style={styles.strip} />}
      {isLoading && <LoadingLine />}
      {(isAlertShown || guard.isPromptShown) && (
        <AlertModal
          alertModalText="Are you sure you want to go back"
          cancelText="NO"
          confirmText="YES, GO BACK"
          cancelAction={() => {
            setAlertShown(false);
            guard.stay();
          }}
          confirmAction={guard.isPromptShown ? guard.leave : leave}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', bottom: 0, width: '100%', height: 40, backgroundColor: '#fff' },
});
