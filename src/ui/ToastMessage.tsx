import { Pressable } from 'react-native';

import type { ErrorMessage } from '../core/records/toast';
import type { Navigation } from '../shell/NavigationService';
import { TextView } from './TextView';

interface ToastMessageProps extends ErrorMessage {
  hideErrorMessage: () => void;
  navigation?: Navigation;
  /** Given by the screen that shows a match's leagues. */
  sameMatchSwitchTab?: (tab: string, leagueId?: string) => void;
}

export function ToastMessage({
  title,
  description,
  isSuccess,
  hideErrorMessage,
}: ToastMessageProps) {
  return (
    <Pressable
      accessibilityRole="alert"
      onPress={() => hideErrorMessage()}
      style={{
        position: 'absolute',
        top: 45,
        left: 15,
        right: 15,
        zIndex: 100,
        padding: 15,
        backgroundColor: isSuccess ? '#02951A' : '#CB3D0E',
      }}
    >
      <TextView smallBold>{title}</TextView>
      {!!description && <TextView extraSmall>{description}</TextView>}
    </Pressable>
  );
}
