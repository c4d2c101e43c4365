import { useEffect, useEffectEvent, useState } from 'react';

import type { Actions } from '../../../api';
import { currentTalkClubId, endClubTalk } from '../../../api/clubTalk';
import { sameId, type Id } from '../../../core/records/id';
import type { SocialState } from '../../../core/store/socialReducer';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { POLL_INTERVAL, useLoad } from '../../../ui/hooks/useLoad';
import { useWaitWithTimeout } from '../../../ui/hooks/useWaitWithTimeout';
import { getViewer } from './viewer';

type ClubActions = Pick<
  Actions,
  'clubDetails' | 'getClubtalkUsers' | 'getPendingClubRequest' | 'userClub' | 'userClubInvites'
>;

/** Loads the club and the user's role in it whenever the screen gets focus. */
export function useClub(
  clubId: Id | undefined,
  userId: Id,
  social: SocialState,
  actions: ClubActions,
) {
  const [status, setStatus] = useState<'pending' | 'loaded' | 'failed'>('pending');
  // The store contains the club that any screen has loaded last.
  const isInStore = sameId(social.clubDetails.id, clubId);
  /** The server sends deleted clubs without a name. */
  const isDeleted = isInStore && !social.clubDetails.club_name;
  const isLoaded = isInStore && !isDeleted;
  const club = { ...(isLoaded && social.clubDetails), id: clubId ?? '' };
  const viewer = getViewer(club, userId, social.clubJoinRequest, social.userClubInvites);
  const { isMember, isCaptain } = viewer;
  const isUsersClub = sameId(social.userClub[0]?.id, clubId);

  const loadClub = async (): Promise<boolean> => {
    const isSuccess = await actions.clubDetails(club.id);
    setStatus(isSuccess ? 'loaded' : 'failed');
    return isSuccess;
  };
  /** Confirmed in this visit: the stored club may be from before the user was removed. */
  const isConfirmedMember = isMember && status === 'loaded';
  const loaders = [
    loadClub,
    // Members get no invitations. Only captains need all join requests, and guests their own.
    async () => isConfirmedMember || actions.userClubInvites(),
    async () => (isConfirmedMember && !isCaptain) || actions.getPendingClubRequest(club.id),
  ];
  const loadTalk = () => actions.getClubtalkUsers(club.id);
  const canTalk = isUsersClub || isMember;
  const polling = { deps: [clubId], refetchInterval: POLL_INTERVAL };
  const isEnabled = clubId !== undefined;
  const details = useLoad(loaders, { enabled: isEnabled, ...polling });
  const talk = useLoad(loadTalk, { enabled: isEnabled && canTalk, ...polling });
  const isViewerLoading = useWaitWithTimeout(details.isLoading);
  const isTalkLoading = useWaitWithTimeout(talk.isLoading);
  const load = () => Promise.all([details.refetch(), canTalk && talk.refetch()]);
  // A late response for another screen may replace this club in the store.
  const isReplaced = clubId !== undefined && status === 'loaded' && !isInStore;
  useEnsureLoaded(!isReplaced, () => actions.clubDetails(club.id));

  // Users who are no longer members must not hear the talk, even if they are in another club.
  const isCurrent = status === 'loaded' && isInStore;
  useEffect(() => {
    const talkClubId = isCurrent ? currentTalkClubId() : undefined;
    if (talkClubId === undefined || sameId(talkClubId, clubId) === isMember) return;
    void endClubTalk({ silent: true });
  }, [isCurrent, isMember, clubId]);

  // Other screens use the club in `userClub`, which changes after creating, joining or leaving one.
  const hasChanged = isCurrent && isMember !== isUsersClub;
  const refreshUserClub = useEffectEvent(() => {
    void actions.userClub();
    // The store may be right, and this screen outdated.
    if (social.userClubLoaded) void details.refetch();
  });
  useEffect(() => {
    if (hasChanged) refreshUserClub();
  }, [hasChanged]);

  const isPending = status === 'pending' || (!isInStore && status !== 'failed');
  const getStep = () => {
    if (clubId !== undefined && isPending) return 'loading';
    if (isDeleted) return 'deleted';
    return isLoaded ? 'loaded' : 'failed';
  };
  return { club, viewer, step: getStep(), isViewerLoading, isTalkLoading, load };
}
