import type { Area } from './server';

/** Steers the sandbox from a test. Areas add routes of their own under "/control/<area>". */
export const controlRoutes: Area = (app, sandbox) => {
  app.post('/control/reset', () => {
    sandbox.reset();
    return {};
  });
};
