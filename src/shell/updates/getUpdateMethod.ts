interface Situation {
  isDownloaded: boolean;
  redirectToWeb: boolean;
  os: 'android' | 'ios';
  apiLevel: number;
  fromStore: boolean;
}

type UpdateMethod = 'install' | 'webSite' | 'appStore' | 'store' | 'download' | 'downloadIfAllowed';

/** Android 13 and later need no storage permission. */
export function getUpdateMethod(phone: Situation): UpdateMethod {
  if (phone.isDownloaded) return 'install';
  if (phone.redirectToWeb) return 'webSite';
  if (phone.os === 'ios') return 'appStore';
  if (phone.fromStore) return 'store';
  return phone.apiLevel >= 33 ? 'download' : 'downloadIfAllowed';
}
