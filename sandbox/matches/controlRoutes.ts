/*
 * Lets a client push a match through its life by hand: shift its start, announce lineups, cancel,
 * start or finish it. The handlers change the match in place and answer with its record, so the
 * response shows the state after the change.
 */
import { path, strictBody } from '../http';
import type { RouteGroup } from '../sandbox';
import { requireMatch } from './find';

export const controlRoutes: RouteGroup = (app, sandbox) => {
  app.post('/control/matches/:id', (request) => {
    const { world } = sandbox;
    const match = requireMatch(request, path(request), 'id');
    const fields = strictBody(request, 'startsIn', 'delay', 'lineups', 'cancel');
    const startsIn = fields.optionalNumber('startsIn');
    if (startsIn !== undefined && match.isUpcoming) {
      // Turns a start relative to now into a shift: with now at 1000, `startsIn` 60 and a start at
      // 1500, the argument is -440.
      match.delay(world.now() + startsIn - match.startsAt);
    }
    match.delay(fields.optionalNumber('delay') ?? 0);
    const lineups = fields.optionalText('lineups');
    // Only the exact text 'some' passes 1. Any other non-empty text passes undefined.
    if (lineups) match.announceLineups(lineups === 'some' ? 1 : undefined);
    if (fields.flag('cancel')) match.cancel(world);
    return match.record;
  });

  app.post('/control/matches/:id/start', (request) => {
    const match = requireMatch(request, path(request), 'id');
    match.startNow(sandbox.world);
    return match.record;
  });

  app.post('/control/matches/:id/finish', (request) => {
    const match = requireMatch(request, path(request), 'id');
    // Only a literal `false` gives false here, so a missing `paid` counts as paid.
    match.finishNow(sandbox.world, strictBody(request, 'paid').raw('paid') !== false);
    return match.record;
  });
};
