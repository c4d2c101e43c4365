/** The app's own page in the store that the phone came with. */
export const playStoreUrl = 'market://details?id=com.zorvani.play';
export const appStoreUrl = process.env.EXPO_PUBLIC_APP_STORE_PAGE ?? '';
