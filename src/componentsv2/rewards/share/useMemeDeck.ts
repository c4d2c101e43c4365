import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { isPlaystoreBuild } from '../../../core/config';
import { shuffled } from '../../../core/lists';
import type { InfluencerPost } from '../../../core/records/social';
import type { RootState } from '../../../core/store';
import { InviteLink } from '../../../ui/account/InviteLink';
import { personalizeMessages } from './memeDeck';

interface Deck {
  /** Increases with each new deck. */
  round: number;
  cards: readonly InfluencerPost[];
}

/** Returns the memes with the user's link. They are shuffled each time they are loaded. */
export function useMemeDeck(): Deck {
  const posts = useSelector((state: RootState) => state.socialReducer.InfluncersPost?.posts);
  const teamName = useSelector((state: RootState) => state.userReducer.userData.team_name);
  const [deck, setDeck] = useState<Deck>({ round: 0, cards: [] });

  useEffect(() => {
    if (!posts) return;
    let isActive = true;
    const prepare = async () => {
      // Links from the Play Store build must lead to the Play Store.
      const link = isPlaystoreBuild ? await InviteLink(teamName ?? '') : undefined;
      const cards = shuffled(personalizeMessages(posts, teamName, link));
      if (isActive) setDeck(({ round }) => ({ round: round + 1, cards }));
    };
    prepare().catch(() => {});
    return () => {
      isActive = false;
    };
  }, [posts, teamName]);

  return deck;
}
