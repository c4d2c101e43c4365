import { useSelector } from 'react-redux';

import type { RootState } from '../../core/store';
import { InvitedLeaguesPanel } from './leaguescomponent/invited/InvitedLeaguesPanel';
import type { AcademyTabProps } from './leaguescomponent/scenes/sceneProps';

/* These hold the places of scenes that are not built yet. Whoever builds one takes it out of here. */

/** Until there are articles, the academy is where invitations and league codes lead. */
export function AcademyTab(props: AcademyTabProps) {
  const showJoin = useSelector((state: RootState) => state.leaguesReducer.showJoin);
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  return <InvitedLeaguesPanel {...props} {...{ showJoin, userId }} />;
}
