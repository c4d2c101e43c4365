import { useEffect, useState } from 'react';

import { getAsyncStorageItem, storeData } from '../../../core/storage';
import { palette } from '../../../ui/palette';
import { Tooltip } from '../../../ui/Tooltip';

const KEY = 'tc_tooltip';
const SHOWN = 5000;

/** Points at the squad's preview, on the first openings. */
export function PreviewHint() {
  const [isShown, setShown] = useState(false);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOver = false;
    const count = async () => {
      const stored = (await getAsyncStorageItem<{ count: number }>(KEY)) ?? {};
      const times = stored.count ?? 0;
      if (times > 3) return;
      await storeData(KEY, JSON.stringify({ count: times + 1 }));
      if (times === 3 || isOver) return;
      setShown(true);
      timer = setTimeout(() => setShown(false), SHOWN);
    };
    void count();
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, []);

  if (!isShown) return null;
  return (
    <Tooltip
      text="Tap here to see squad preview."
      placement="top"
      width={120}
      left={palette.windowWidth - 126}
      arrow={{ right: 9 }}
    />
  );
}
