import { bases, isSandboxed } from './config';

/** The product's web site. Links below it open the app's screens. The sandbox has one beside its APIs. */
export const webSite = isSandboxed
  ? new URL('site', bases.user.url).href
  : process.env.EXPO_PUBLIC_WEB_SITE || 'https://www.zorvani.example';
