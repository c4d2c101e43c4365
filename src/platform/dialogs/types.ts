export interface DialogButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface Dialogs {
  /** Shows an alert of the system. If `cancelable`, a tap outside or the back button closes it. */
  alert: (
    title: string,
    message?: string,
    buttons?: readonly DialogButton[],
    options?: { cancelable?: boolean; onDismiss?: () => void },
  ) => void;
}
