import { app } from '../../test/platform/app';
import { network } from '../../test/platform/network';
import { untilOverOrBack } from './untilOverOrBack';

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
  const pause = untilOverOrBack(new Promise(() => {}));
  comeBack();
  expect(await pause).toBe(false);
});
