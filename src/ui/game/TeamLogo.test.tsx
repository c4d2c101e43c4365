import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { TeamLogo } from './TeamLogo';

const waitSeconds = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const sendEvent = (name: 'loadStart' | 'load' | 'error') =>
  fireEvent(screen.root.children.at(-1) as typeof screen.root, name, { nativeEvent: {} });

beforeEach(() => {
  jest.useFakeTimers();
  render(<TeamLogo team="TVT" uri="https://files.example/tvt.svg" size={32} />);
  sendEvent('loadStart');
  expect(screen.queryByText('TVT')).toBeNull();
});

test('a logo that cannot be loaded is replaced by the name of the team', () => {
  sendEvent('error');
  expect(screen.getByText('TVT')).toBeOnTheScreen();
  sendEvent('load');
  expect(screen.queryByText('TVT')).toBeNull();
});

test('the name of the team is shown until a slow logo is loaded', () => {
  waitSeconds(3);
  expect(screen.getByText('TVT')).toBeOnTheScreen();
  sendEvent('load');
  expect(screen.queryByText('TVT')).toBeNull();
});

test('the name of the team stays hidden if the logo was loaded in time', () => {
  sendEvent('load');
  waitSeconds(3);
  expect(screen.queryByText('TVT')).toBeNull();
});
