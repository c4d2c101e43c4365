const shownNotifications = new Map<string, Notification>();
let count = 0;

interface BrowserNotification {
  /** Replaces the shown one of the same id. */
  id?: string;
  title: string;
  body?: string;
  icon?: string;
  onPress: () => void;
  onDismiss?: () => void;
}

export const canNotify = (): boolean =>
  'Notification' in window && Notification.permission === 'granted';

export function showInBrowser({
  id = `notification-${(count += 1)}`,
  title,
  body,
  icon,
  onPress,
  onDismiss,
}: BrowserNotification): void {
  const notification = new Notification(title, { body, icon, tag: id });
  shownNotifications.set(id, notification);
  notification.onclick = () => {
    shownNotifications.delete(id);
    notification.close();
    onPress();
    window.focus();
  };
  notification.onclose = () => {
    // One that was pressed, replaced or taken back has not been dismissed by the user.
    if (shownNotifications.get(id) !== notification) return;
    shownNotifications.delete(id);
    onDismiss?.();
  };
}

export function closeNotification(id: string): void {
  const notification = shownNotifications.get(id);
  shownNotifications.delete(id);
  notification?.close();
}

export const closeAllNotifications = (except?: string): void =>
  [...shownNotifications.keys()].filter((id) => id !== except).forEach(closeNotification);
