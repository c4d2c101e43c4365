import type { AnimationObject } from 'lottie-react-native';
import { useEffect, useState } from 'react';

import { fetchHostedFile } from '../../../api/http/client';
import type { ReactionCatalogueEntry } from '../../../core/records/social';

/** By URL. Shared by all reaction pickers. */
let loadedAnimations: Readonly<Record<string, AnimationObject>> = {};

/** Returns the animations by URL, each as soon as it is loaded. */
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
