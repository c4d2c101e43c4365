import type { AnimationObject } from 'lottie-react-native';
import { useEffect, useState } from 'react';

import { fetchHostedFile } from '../../../api/http/client';
import type { ReactionCatalogueEntry } from '../../../core/records/social';

/** Those that have come, by their addresses: whoever picks a reaction will pick others. */
let known: Readonly<Record<string, AnimationObject>> = {};

/** The moving pictures of reactions by their addresses, as they come. */
export function useReactionAnimations(catalogue: readonly ReactionCatalogueEntry[]) {
  const [animations, setAnimations] = useState(known);
  useEffect(() => {
    let isOver = false;
    for (const { jsonURL } of catalogue) {
      if (!jsonURL || known[jsonURL]) continue;
      void fetchHostedFile<object>(jsonURL).then((animation) => {
        if (!animation) return;
        known = { ...known, [jsonURL]: animation as AnimationObject };
        if (!isOver) setAnimations(known);
      });
    }
    return () => {
      isOver = true;
    };
  }, [catalogue]);
  return animations;
}
