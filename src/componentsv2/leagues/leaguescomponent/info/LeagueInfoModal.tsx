import type { Actions } from '../../../../api';
import type { Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { Navigation } from '../../../../shell/NavigationService';
import { Sheet } from '../../../../ui/Sheet';
import type { ShowPickSquad } from '../gates/joinGates';
import { useInfoRequest } from './useInfoRequest';

export interface LeagueInfoModalProps {
  matchId: Id;
  matchStatus?: string;
  actions: Actions;
  navigation: Pick<Navigation, 'navigate' | 'getParam'>;
  /** The one league that the screen is about. Others explain whichever was pressed. */
  league?: League;
  /** "joinleague" or "details", of these screens. Else whoever opens the sheet says it. */
  screen?: 'joinleague' | 'details';
  /** Where a squad can be made for the league. */
  showPickSquadModal?: ShowPickSquad;
}

/** Explains a league in a sheet. `showLeagueInfoModal` opens and closes that of the screen in view. */
export function LeagueInfoModal({ actions }: LeagueInfoModalProps) {
  const request = useInfoRequest();
  const close = () => actions.showLeagueInfoModal(undefined, '', false);
  return <Sheet isOpen={!!request} onClose={close} />;
}
