import type { ToastContent } from '../../core/records/toast';
import { getLeavePrompt, type Navigation, NavigationService } from '../../shell/NavigationService';
import { openOffer, type SwitchTab } from './leagueOffer';
import { LeagueOfferModal } from './LeagueOfferModal';
import { NotificationToast } from './NotificationToast';
import { PlainToast } from './PlainToast';
import { XpToast } from './XpToast';

interface ToastMessageProps extends ToastContent {
  hideErrorMessage: () => void;
  /** In ms: how long the toast was already visible on other screens. */
  getAge?: () => number;
  /** Shows success and error messages at the bottom. */
  isAtBottom?: boolean;
  /** The navigation of the screen that renders the toast. */
  navigation?: Navigation<object>;
  /** From the screen with a match's leagues: joins one of them. */
  sameMatchSwitchTab?: SwitchTab;
}

/** The app's toast. The screen that has the focus renders it. */
export function ToastMessage(props: ToastMessageProps) {
  const { type, navigation, hideErrorMessage, getAge, offer_data = {} } = props;

  // Hiding the toast unmounts this component, so the navigation must not depend on it. Unsaved
  // changes need a confirmation, since the screen itself has not started the navigation.
  const hideAndThen = (next: (navigation: Navigation<object>) => void) => () => {
    hideErrorMessage();
    if (!navigation) return;
    const goBack = () => !getLeavePrompt(navigation.state.key) && navigation.goBack();
    const { navigate } = NavigationService;
    setTimeout(() => next({ ...navigation, navigate, goBack }), 300);
  };

  switch (type) {
    case 'league_offer_modal':
      // Offers don't interrupt users who pick a squad.
      if (navigation?.state.routeName === 'PickSquad') return null;
      return (
        <LeagueOfferModal
          offerData={offer_data}
          closeAction={hideErrorMessage}
          confirmAction={hideAndThen((host) =>
            openOffer(offer_data, host, props.sameMatchSwitchTab),
          )}
          upcomingAction={hideAndThen((host) => host.navigate('MatchesList'))}
        />
      );
    case 'xp':
      return <XpToast xp={props.xp} hideErrorMessage={hideErrorMessage} getAge={getAge} />;
    case 'notification':
      return (
        <NotificationToast
          title={props.title}
          body={props.description}
          navigation={navigation}
          hideErrorMessage={hideErrorMessage}
          getAge={getAge}
        />
      );
    default:
      return (
        <PlainToast
          title={props.title}
          description={props.description}
          isSuccess={props.isSuccess}
          isAtBottom={props.isAtBottom}
          hideErrorMessage={hideErrorMessage}
          getAge={getAge}
        />
      );
  }
}
