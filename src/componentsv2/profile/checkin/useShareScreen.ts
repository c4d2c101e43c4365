import { useEffect, useRef, useState } from 'react';

import { screen } from '../../../platform/screen';
import { share } from '../../../platform/share';
import { InviteLink } from '../../../ui/account/InviteLink';
import { useIfFocused } from '../../../ui/hooks/useIfFocused';

const SHARE_DELAY = 3000;

async function shareScreen(teamName: string): Promise<void> {
  const [url, link] = await Promise.all([screen.capture(), InviteLink(teamName)]);
  await share.open({
    title: 'My Daily Strike',
    message: `Hey, beat my Daily Strike score in Zorvani and Win Cash Bonus daily by playing a mini game: ${link}`,
    url,
  });
}

/**
 * Shares a screenshot `SHARE_DELAY` ms after the last press, unless the user has left the screen.
 */
export function useShareScreen(teamName = ''): [isWaiting: boolean, press: () => void] {
  const [isWaiting, setWaiting] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [ifFocused] = useIfFocused();
  useEffect(() => () => clearTimeout(timer.current), []);

  const press = () => {
    clearTimeout(timer.current);
    setWaiting(true);
    // The user may close the share dialog, which is not an error.
    const shareIfFocused = ifFocused(() => void shareScreen(teamName).catch(() => {}));
    timer.current = setTimeout(() => {
      setWaiting(false);
      shareIfFocused();
    }, SHARE_DELAY);
  };
  return [isWaiting, press];
}
