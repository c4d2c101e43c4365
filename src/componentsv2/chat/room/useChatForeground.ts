import { useEffect } from 'react';

import { actions } from '../../../api';
import { store } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';

/** While the screen is focused, there are no notifications about messages of this kind. */
export function useChatForeground(kind: 'chat' | 'club'): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    actions.chatForeground(kind);
    return () => {
      // Another chat may be in the foreground by now.
      if (store.getState().socialReducer.chatForeground === kind) actions.chatForeground('none');
    };
  }, [kind, isFocused]);
}
