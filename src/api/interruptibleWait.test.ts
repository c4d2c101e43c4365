import { app } from '../../test/platform/app';
import { network } from '../../test/platform/network';
import { interruptibleWait } from './interruptibleWait';

const come = {
  'to the app': () => {
    app.enter('background');
    app.enter('active');
  },
  online: () => {
    network.report(false);
    network.report(true);
  },
};

test.each(Object.entries(come))('who comes back %s is not kept waiting', async (_, comeBack) => {
  const pause = interruptibleWait(new Promise(() => {}));
  comeBack();
  expect(await pause).toBe(false);
});
