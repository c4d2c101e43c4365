interface Situation {
  isDownloaded: boolean;
  redirectToWeb: boolean;
  os: 'android' | 'ios';
  apiLevel: number;
  fromStore: boolean;
}

type UpdateMethod = 'install' | 'webSite' | 'appStore' | 'store' | 'download' | 'downloadIfAllowed';

/** How the user gets the new build. From Android 13 on there is no storage permission to ask for. */
export function getUpdateMethod(situation: Situation): UpdateMethod {
  if (situation.isDownloaded) return 'install';
  if (situation.redirectToWeb) return 'webSite';
  if (situation.os === 'ios') return 'appStore';
  if (situation.fromStore) return 'store';
  return situation.apiLevel >= 33 ? 'download' : 'downloadIfAllowed';
}
