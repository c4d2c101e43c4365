import { useEffect, useEffectEvent, useState } from 'react';

import type { Actions } from '../../../api';
import { currentTalkClubId, endClubTalk } from '../../../api/clubTalk';
import { sameId, type Id } from '../../../core/records/id';
import type { SocialState } from '../../../core/store/socialReducer';
import { useEnsureLoaded } from '../../../ui/useEnsureLoaded';
import { POLL_INTERVAL, useLoad } from '../../../ui/useLoad';
import { useWaitWithTimeout } from '../../../ui/useWaitWithTimeout';
import { getViewer } from './viewer';

type ClubActions = Pick<
  Actions,
  'clubDetails' | 'getClubtalkUsers' | 'getPendingClubRequest' | 'userClub' | 'userClubInvites'
>;

/** The club of a screen and what the user is to it, loaded whenever the screen comes into view. */
export function useClub(
  clubId: Id | undefined,
  userId: Id,
  social: SocialState,
  actions: ClubActions,
) {
  const [status, setStatus] = useState<'pending' | 'loaded' | 'failed'>('pending');
  // The store may hold the club that another screen has looked at since.
  const isInStore = sameId(social.clubDetails.id, clubId);
  /** It is no more. */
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
  /** A member, as this visit has shown: the store may hold the club from before he was removed. */
  const isConfirmedMember = isMember && status === 'loaded';
  const loaders = [
    loadClub,
    // Nobody invites a member. Who asks to be let in is for the captain, and for who may be among them.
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
  // What another screen has begun may end by putting its club in the place of this one.
  const isReplaced = clubId !== undefined && status === 'loaded' && !isInStore;
  useEnsureLoaded(!isReplaced, () => actions.clubDetails(club.id));

  // Whoever is no member any more does not listen to the others, also once he is in another club.
  const isCurrent = status === 'loaded' && isInStore;
  useEffect(() => {
    const talkClubId = isCurrent ? currentTalkClubId() : undefined;
    if (talkClubId === undefined || sameId(talkClubId, clubId) === isMember) return;
    void endClubTalk({ silent: true });
  }, [isCurrent, isMember, clubId]);

  // Founded, joined, let in or removed: other screens go by the user's club in the store.
  const hasChanged = isCurrent && isMember !== isUsersClub;
  const refreshUserClub = useEffectEvent(() => {
    void actions.userClub();
    // It may be the store that knows better, and this page that is old.
    if (social.userClubLoaded) void details.refetch();
  });
  useEffect(() => {
    if (hasChanged) refreshUserClub();
  }, [hasChanged]);

  const isPending = status === 'pending' || (!isInStore && status !== 'failed');
  const isLoading = clubId !== undefined && isPending;
  return { club, viewer, isLoaded, isDeleted, isLoading, isViewerLoading, isTalkLoading, load };
}
