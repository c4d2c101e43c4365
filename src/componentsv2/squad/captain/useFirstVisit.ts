import { useEffect, useState } from 'react';

import { appStorage, storeData } from '../../../core/storage/storage';

/**
 * Returns true on the first visit with this storage key, and a function that sets it to false.
 * Until the storage is read, it is false, too.
 */
export function useFirstVisit(key: string, isEnabled: boolean) {
  const [isFirstVisit, setFirstVisit] = useState(false);

  useEffect(() => {
    if (!isEnabled) return;
    void appStorage.get(key).then((storedValue) => {
      if (storedValue !== null) return;
      setFirstVisit(true);
      void storeData(key, 'true');
    });
  }, [key, isEnabled]);

  return [isFirstVisit, () => setFirstVisit(false)] as const;
}
