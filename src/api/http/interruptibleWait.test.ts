/*
 * Starts a wait on a promise that never settles and fires one trigger at once, so the expected
 * false can come only from the interruption, not the pause.
 */
import { app } from '../../../test/platform/app';
import { network } from '../../../test/platform/network';
import { interruptibleWait } from './interruptibleWait';

const triggers = {
  'the user returns to the app': () => {
    app.enter('background');
    app.enter('active');
  },
  'the phone is online again': () => {
    network.report(false);
    network.report(true);
  },
};

test.each(Object.entries(triggers))('a wait ends as soon as %s', async (_, trigger) => {
  const pause = interruptibleWait(new Promise(() => {}));
  trigger();
  expect(await pause).toBe(false);
});
