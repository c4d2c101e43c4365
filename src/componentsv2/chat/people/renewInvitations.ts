import type { Actions } from '../../../api';
import { store } from '../../../core/store';

/** Which clubs want the user: none for who is in one. */
export const renewInvitations = async (
  actions: Pick<Actions, 'userClubInvites'>,
): Promise<boolean> =>
  store.getState().socialReducer.userClub.length > 0 || actions.userClubInvites();
