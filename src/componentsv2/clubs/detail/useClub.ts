import { useEffect, useEffectEvent, useState } from 'react';

import type { Actions } from '../../../api';
import { endClubTalk, talkingClub } from '../../../api/clubTalk';
import { sameId, type Id } from '../../../core/records/id';
import type { SocialState } from '../../../core/store/socialReducer';
import { useScreenFocus } from '../../../shell/NavigationService';
import { useBriefWait } from '../../../ui/useBriefWait';
import { useOthers } from '../../../ui/useOthers';
import { useUntilThere } from '../../../ui/useUntilThere';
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
  const isThere = sameId(social.clubDetails.id, clubId);
  const club = { ...(isThere && social.clubDetails), id: clubId ?? '' };
  const viewer = viewerOf(club, userId, social.clubJoinRequest, social.userClubInvites);

  const loadClub = async (): Promise<boolean> => {
    const isAnswered = await actions.clubDetails(club.id);
    setOutcome(isAnswered ? 'loaded' : 'failed');
    return isAnswered;
  };
  const parts = [
    loadClub,
    () => actions.userClubInvites(),
    () => actions.getPendingClubRequest(club.id),
  ];
  const loadTalk = () => actions.getClubtalkUsers(club.id);
  const [isClubRenewed, askClub] = useOthers(clubId, ...parts);
  const [isTalkRenewed, askTalk] = useOthers(clubId, loadTalk);
  const isViewerAwaited = useBriefWait(isClubRenewed === undefined);
  const isTalkAwaited = useBriefWait(isTalkRenewed === undefined);
  const load = () => Promise.all([askClub(), askTalk()]);
  // What another screen has begun may end by putting its club in the place of this one.
  const isLost = clubId !== undefined && outcome === 'loaded' && !isThere;
  const isFocused = useScreenFocus();
  useUntilThere(!isLost || !isFocused, () => actions.clubDetails(club.id));

  // Whoever is no member any more does not listen to the others, also once he is in another club.
  const { isMember } = viewer;
  const isKnown = outcome === 'loaded' && isThere;
  useEffect(() => {
    const talking = isKnown ? talkingClub() : undefined;
    if (talking === undefined || sameId(talking, clubId) === isMember) return;
    void endClubTalk({ incidentally: true });
  }, [isKnown, isMember, clubId]);

  // Founded, joined, let in or removed: other screens go by the user's club in the store.
  const isOwn = sameId(social.userClub[0]?.id, clubId);
  const isNews = isKnown && isMember !== isOwn;
  const compare = useEffectEvent(() => {
    void actions.userClub();
    // It may be the store that knows better, and this page that is old.
    if (social.userClubLoaded) void actions.clubDetails(club.id);
  });
  useEffect(() => {
    if (isNews) compare();
  }, [isNews]);

  const isMissing = outcome === 'pending' || (!isThere && outcome !== 'failed');
  const isLoading = clubId !== undefined && isMissing;
  return { club, viewer, isThere, isLoading, isViewerAwaited, isTalkAwaited, load };
}
