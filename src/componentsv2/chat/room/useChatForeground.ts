import { useEffect } from 'react';

import { actions } from '../../../api';
import { store } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';

/** While the screen has the focus, no notification tells of messages of this kind: the user sees them. */
export function useChatForeground(kind: 'chat' | 'club'): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    actions.chatForeground(kind);
    return () => {
      // Another chat may have come to the front meanwhile.
      if (store.getState().socialReducer.chatForeground === kind) actions.chatForeground('none');
    };
  }, [kind, isFocused]);
}
