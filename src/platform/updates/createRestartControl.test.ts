import { createRestartControl } from './createRestartControl';

test('a restart waits until restarts are allowed, and then runs once', () => {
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
