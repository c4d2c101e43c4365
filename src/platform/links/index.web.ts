import { getLaunchData, onSandboxEvent } from '../sandbox';
import { createShortLink } from './createShortLink';
import type { Links } from './types';

export const links: Links = {
  getInitialUrl: async () => (await getLaunchData()).link ?? null,
  subscribe: (listener) => onSandboxEvent('link', ({ url }) => listener(url)),
  shorten: createShortLink,
};
