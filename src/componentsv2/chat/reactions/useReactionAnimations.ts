import type { AnimationObject } from 'lottie-react-native';
import { useEffect, useState } from 'react';

import { hostedFile } from '../../../api/http/client';
import type { ReactionCatalogueEntry } from '../../../core/records/social';

export type ReactionAnimations = Readonly<Record<number, AnimationObject>>;

/** The moving pictures of reactions by their ids, as they come. */
export function useReactionAnimations(catalogue: readonly ReactionCatalogueEntry[]) {
  const [animations, setAnimations] = useState<ReactionAnimations>({});
  useEffect(() => {
    let isOver = false;
    for (const { reactionId, jsonURL } of catalogue) {
      if (reactionId === undefined || !jsonURL) continue;
      void hostedFile<object>(jsonURL).then((animation) => {
        if (!animation || isOver) return;
        setAnimations((held) => ({ ...held, [reactionId]: animation as AnimationObject }));
      });
    }
    return () => {
      isOver = true;
    };
  }, [catalogue]);
  return animations;
}
