import { launch, onSandboxEvent } from '../sandbox';
import { createShortLink } from './createShortLink';
import type { Links } from './types';

export const links: Links = {
  initial: async () => (await launch()).link ?? null,
  subscribe: (listener) => onSandboxEvent('link', ({ url }) => listener(url)),
  shorten: createShortLink,
};
