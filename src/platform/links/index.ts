import { addEventListener, getInitialURL } from 'expo-linking';
import { createShortLink } from './createShortLink';
import type { Links } from './types';

export const links: Links = {
  getInitialUrl: () => getInitialURL(),
  subscribe(listener) {
    const subscription = addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  shorten: createShortLink,
};
