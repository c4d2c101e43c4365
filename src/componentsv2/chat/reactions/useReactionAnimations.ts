import type { AnimationObject } from 'lottie-react-native';
import { useEffect, useState } from 'react';

import { fetchHostedFile } from '../../../api/http/client';
import type { ReactionCatalogueEntry } from '../../../core/records/social';

/** Those that have come, by their addresses: whoever picks a reaction will pick others. */
let loadedAnimations: Readonly<Record<string, AnimationObject>> = {};

/** The moving pictures of reactions by their addresses, as they come. */
export function useReactionAnimations(catalogue: readonly ReactionCatalogueEntry[]) {
  const [animations, setAnimations] = useState(loadedAnimations);
  useEffect(() => {
    let isCancelled = false;
    for (const { jsonURL } of catalogue) {
      if (!jsonURL || loadedAnimations[jsonURL]) continue;
      void fetchHostedFile<object>(jsonURL).then((animation) => {
        if (!animation) return;
        loadedAnimations = { ...loadedAnimations, [jsonURL]: animation as AnimationObject };
        if (!isCancelled) setAnimations(loadedAnimations);
      });
    }
    return () => {
      isCancelled = true;
    };
  }, [catalogue]);
  return animations;
}
