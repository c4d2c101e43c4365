import { useRef, useState } from 'react';

import { exitApp } from '../../api/clubTalk/exitApp';
import { announcePayouts } from '../../api/payments/resumePayments';
import { store } from '../../core/store';
import { FocusEvents, type FocusChange } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { useStableCallback } from '../../ui/hooks/useStableCallback';
import { Screen } from '../../ui/layout/Screen';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { BreakPage } from './BreakPage';
import { DashboardHeader } from './header/DashboardHeader';
import { HomePage } from './HomePage';
import { SeasonMissions } from './season/SeasonMissions';
import { StoredHeightsContext } from './sections/storedHeights';
import { refreshDashboard } from './start/startDashboard';
import { loadMatches, useDashboardStart } from './start/useDashboardStart';
import { useBannerVideos } from './useBannerVideos';

const REFRESH_DELAY = 3000;

/** The start screen of signed-in users. It also loads the data that most other screens need. */
export function Dashboard(props: AppScreenProps) {
  const { userReducer, commonReducer, matchReducer, actions, navigation } = props;
  const { userData, walletBalance } = userReducer;
  /** Runs when the user next returns and stays for a moment. */
  const pendingRefresh = useRef<() => void>(undefined);
  const { offerTooltip, heights } = useDashboardStart(userData.id, navigation, pendingRefresh);
  const { videoBannerPaused, playVideos, pauseVideos } = useBannerVideos();
  const [isClosing, setClosing] = useState(false);

  const onRefresh = useStableCallback(() => {
    playVideos();
    refreshDashboard();
  });
  const serverRefresh = () => void actions.onServiceMaintanenceCheck(onRefresh);

  const handleFocus = ({ action }: FocusChange) => {
    // `useDashboardStart` loads the profile the first time.
    if (userData.id && heights) void actions.getUserProfile(userData.id);
    void store.dispatch(announcePayouts());
    if (action === 'back' || action === 'navigate') playVideos();
    // Users who only pass this screen get the new matches on their next visit.
    if (action === 'back') pendingRefresh.current ??= loadMatches;
    if (!pendingRefresh.current) return;
    setTimeout(() => {
      if (!navigation.isFocused()) return;
      pendingRefresh.current?.();
      pendingRefresh.current = undefined;
    }, REFRESH_DELAY);
  };

  return (
    <StoredHeightsContext value={heights ?? {}}>
      <FocusEvents onWillFocus={handleFocus} onWillBlur={pauseVideos} />
      <Screen
        header={null}
        maintenanceStatus={commonReducer.serverMaintenances}
        breakMaintenance={commonReducer.breakMaintenance}
        retry={serverRefresh}
        onBack={() => setClosing(true)}
      >
        {userData.break_added && (
          <>
            <DashboardHeader
              profileStats={matchReducer.profileStats}
              userData={userData}
              isTour={false}
              navigation={navigation}
            />
            <BreakPage userData={userData} walletBalance={walletBalance} navigation={navigation} />
          </>
        )}
        {!userData.break_added && heights && (
          <HomePage
            userReducer={userReducer}
            matchReducer={matchReducer}
            socialReducer={props.socialReducer}
            actions={actions}
            navigation={navigation}
            offerTooltip={offerTooltip}
            videoBannerPaused={videoBannerPaused}
            onRefresh={onRefresh}
          />
        )}
        <SeasonMissions />
        {isClosing && (
          <AlertModal
            alertModalText="Are you sure you want to close the app"
            cancelText="NO"
            confirmText="YES"
            cancelAction={() => setClosing(false)}
            confirmAction={() => {
              // Android may keep the process, and show this screen again.
              setClosing(false);
              exitApp();
            }}
          />
        )}
      </Screen>
    </StoredHeightsContext>
  );
}
