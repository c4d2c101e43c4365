import { useEffect, useState } from 'react';

import { appStorage, storeData } from '../../../core/storage';

/** Whether this phone is here for the first time, by a mark under the key. False until it is known. */
export function useFirstTime(key: string, isWanted: boolean) {
  const [isFirstTime, setFirstTime] = useState(false);

  useEffect(() => {
    if (!isWanted) return;
    appStorage.get(key).then(
      (mark) => {
        if (mark !== null) return;
        setFirstTime(true);
        void storeData(key, 'true');
      },
      () => {},
    );
  }, [key, isWanted]);

  return [isFirstTime, () => setFirstTime(false)] as const;
}
