import type { ToastContent } from '../core/records/toast';
import { getLeavePrompt, type Navigation, NavigationService } from '../shell/NavigationService';
import { LeagueOfferModal } from './LeagueOfferModal';
import { openOffer, type SwitchTab } from './leagueOffer';
import { NotificationToast } from './NotificationToast';
import { PlainToast } from './PlainToast';
import { XpToast } from './XpToast';

interface ToastMessageProps extends ToastContent {
  hideErrorMessage: () => void;
  /** How much of its time has passed elsewhere, in milliseconds. */
  getAge?: () => number;
  /** Plain messages come from below. */
  isAtBottom?: boolean;
  /** That of the screen that draws the toast. */
  navigation?: Navigation<object>;
  /** Given by the screen that shows a match's leagues: joins one of them. */
  sameMatchSwitchTab?: SwitchTab;
}

/** The app's toast. Every screen that has the focus draws it while there is one. */
export function ToastMessage(props: ToastMessageProps) {
  const { type, navigation, hideErrorMessage, getAge, offer_data = {} } = props;

  // The toast goes first, and this component with it: the way on must not end with it. It was not the
  // screen's idea, so unsaved work is asked about.
  const hideAndThen = (next: (navigation: Navigation<object>) => void) => () => {
    hideErrorMessage();
    if (!navigation) return;
    const goBack = () => !getLeavePrompt(navigation.state.key) && navigation.goBack();
    const { navigate } = NavigationService;
    setTimeout(() => next({ ...navigation, navigate, goBack }), 300);
  };

  switch (type) {
    case 'league_offer_modal':
      // Nobody is taken away from picking a squad.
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
