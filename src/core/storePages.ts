/** The app's own page in the store that the phone came with. */
export const storePage = 'market://details?id=com.zorvani.play';
export const appStorePage = process.env.EXPO_PUBLIC_APP_STORE_PAGE ?? '';
