import { useEffect, useState } from 'react';

import { appStorage, storeData } from '../../../core/storage';

/** True on the first visit with this storage key. False until the storage is read. */
export function useIsFirstVisit(key: string, isEnabled: boolean) {
  const [isFirstTime, setFirstTime] = useState(false);

  useEffect(() => {
    if (!isEnabled) return;
    appStorage.get(key).then(
      (storedValue) => {
        if (storedValue !== null) return;
        setFirstTime(true);
        void storeData(key, 'true');
      },
      () => {},
    );
  }, [key, isEnabled]);

  return [isFirstTime, () => setFirstTime(false)] as const;
}
