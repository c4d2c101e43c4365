import { useEffect, useState } from 'react';

import { appStorage, storeData } from '../../../core/storage';

/** Whether this phone is here for the first time, by a mark under the key. False until it is known. */
export function useFirstTime(key: string, isEnabled: boolean) {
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
