import { act, render, screen } from '@testing-library/react-native';

import type { MissionProgressNotice } from '../../../core/records/user';
import { SeasonMissionToast } from './SeasonMissionToast';

test.each<[MissionProgressNotice, string]>([
  [{ progress: 3, max_limit: 4 }, '75% Complete'],
  [{ progress: 5, max_limit: 4 }, '100% Complete'],
  [{ mission_name: 'Ten wins' }, '0% Complete'],
])('the mission %j shows %s', (mission, text) => {
  jest.useFakeTimers();
  render(<SeasonMissionToast mission={mission} />);
  act(() => jest.advanceTimersByTime(300));
  expect(screen.getByText(text)).toBeOnTheScreen();
});
