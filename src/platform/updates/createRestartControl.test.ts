import { createRestartControl } from './createRestartControl';

test('a restart waits while restarts are held, and then comes once', () => {
  const reload = jest.fn();
  const { hold, allow, restart } = createRestartControl(reload);
  hold();
  allow();
  expect(reload).not.toHaveBeenCalled();

  hold();
  restart();
  restart();
  expect(reload).not.toHaveBeenCalled();
  allow();
  allow();
  expect(reload).toHaveBeenCalledTimes(1);

  restart();
  expect(reload).toHaveBeenCalledTimes(2);
});
