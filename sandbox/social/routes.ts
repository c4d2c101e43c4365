/*
 * Registers the social route groups on the app and passes each the same `sandbox`, so the caller
 * needs just one function. A new group takes effect once it is in `routeGroups`. Fastify refuses a
 * method and path that are registered twice, so groups must not overlap.
 */
import type { RouteGroup } from '../sandbox';
import { articleRoutes } from './articleRoutes';
import { bannerRoutes } from './bannerRoutes';
import { challengeRoutes } from './challengeRoutes';
import { chatControl } from './chat/controlRoutes';
import { chatRoutes } from './chat/routes';
import { chatNotificationRoutes } from './chatNotification';
import { clubRoutes } from './clubRoutes';
import { offerRoutes } from './offerRoutes';
import { profileRoutes } from './profileRoutes';
import { rivalRoutes } from './rivalRoutes';
import { storeRoutes } from './storeRoutes';
import { voiceRoutes } from './voiceRoutes';

const routeGroups: readonly RouteGroup[] = [
  profileRoutes,
  rivalRoutes,
  challengeRoutes,
  clubRoutes,
  voiceRoutes,
  chatNotificationRoutes,
  chatRoutes,
  chatControl,
  storeRoutes,
  articleRoutes,
  bannerRoutes,
  offerRoutes,
];

export const socialRoutes: RouteGroup = (app, sandbox) => {
  for (const registerRoutes of routeGroups) registerRoutes(app, sandbox);
};
