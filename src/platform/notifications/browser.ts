const shownNotifications = new Map<string, Notification>();
let count = 0;

interface BrowserNotification {
  /** Replaces a visible notification with the same id. */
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
    // The notification was tapped, replaced or closed by the app, so the user has not dismissed it.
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
