export const playStoreUrl = 'market://details?id=com.zorvani.play';
export const appStoreUrl = process.env.EXPO_PUBLIC_APP_STORE_PAGE ?? '';
