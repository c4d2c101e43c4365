import { useEffect, useEffectEvent, useState } from 'react';

import type { Actions } from '../../../api';
import { currentTalkClubId, endClubTalk } from '../../../api/clubTalk';
import { sameId, type Id } from '../../../core/records/id';
import type { SocialState } from '../../../core/store/socialReducer';
import { useEnsureLoaded } from '../../../ui/useEnsureLoaded';
import { POLL_INTERVAL, useLoad } from '../../../ui/useLoad';
import { useWaitWithTimeout } from '../../../ui/useWaitWithTimeout';
import { viewerOf } from './viewer';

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
  const [outcome, setOutcome] = useState<'pending' | 'loaded' | 'failed'>('pending');
  // The store may hold the club that another screen has looked at since.
  const isKnown = sameId(social.clubDetails.id, clubId);
  /** It is no more. */
  const isGone = isKnown && !social.clubDetails.club_name;
  const isThere = isKnown && !isGone;
  const club = { ...(isThere && social.clubDetails), id: clubId ?? '' };
  const viewer = viewerOf(club, userId, social.clubJoinRequest, social.userClubInvites);
  const { isMember, isCaptain } = viewer;
  const isOwn = sameId(social.userClub[0]?.id, clubId);

  const loadClub = async (): Promise<boolean> => {
    const isAnswered = await actions.clubDetails(club.id);
    setOutcome(isAnswered ? 'loaded' : 'failed');
    return isAnswered;
  };
  /** A member, as this visit has shown: the store may hold the club from before he was removed. */
  const isStill = isMember && outcome === 'loaded';
  const parts = [
    loadClub,
    // Nobody invites a member. Who asks to be let in is for the captain, and for who may be among them.
    async () => isStill || actions.userClubInvites(),
    async () => (isStill && !isCaptain) || actions.getPendingClubRequest(club.id),
  ];
  const loadTalk = () => actions.getClubtalkUsers(club.id);
  const isInside = isOwn || isMember;
  const polling = { deps: [clubId], refetchInterval: POLL_INTERVAL };
  const hasId = clubId !== undefined;
  const details = useLoad(parts, { enabled: hasId, ...polling });
  const talk = useLoad(loadTalk, { enabled: hasId && isInside, ...polling });
  const isViewerAwaited = useWaitWithTimeout(details.isLoading);
  const isTalkAwaited = useWaitWithTimeout(talk.isLoading);
  const load = () => Promise.all([details.refetch(), isInside && talk.refetch()]);
  // What another screen has begun may end by putting its club in the place of this one.
  const isLost = clubId !== undefined && outcome === 'loaded' && !isKnown;
  useEnsureLoaded(!isLost, () => actions.clubDetails(club.id));

  // Whoever is no member any more does not listen to the others, also once he is in another club.
  const isNow = outcome === 'loaded' && isKnown;
  useEffect(() => {
    const talking = isNow ? currentTalkClubId() : undefined;
    if (talking === undefined || sameId(talking, clubId) === isMember) return;
    void endClubTalk({ silent: true });
  }, [isNow, isMember, clubId]);

  // Founded, joined, let in or removed: other screens go by the user's club in the store.
  const isNews = isNow && isMember !== isOwn;
  const compare = useEffectEvent(() => {
    void actions.userClub();
    // It may be the store that knows better, and this page that is old.
    if (social.userClubLoaded) void details.refetch();
  });
  useEffect(() => {
    if (isNews) compare();
  }, [isNews]);

  const isMissing = outcome === 'pending' || (!isKnown && outcome !== 'failed');
  const isLoading = clubId !== undefined && isMissing;
  return { club, viewer, isThere, isGone, isLoading, isViewerAwaited, isTalkAwaited, load };
}
