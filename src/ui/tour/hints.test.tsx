import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { loadedSound, sound } from '../../../test/platform/sound';
import { countFailure } from '../../api/http/failures';
import { Loader } from '../Loader';
import { TextView } from '../TextView';
import { BubbleTooltip } from './BubbleTooltip';
import { DashboardCoachMark } from './DashboardCoachMark';
import { TalkBubble } from './TalkBubble';
import { TalkBubbleTooltip } from './TalkBubbleTooltip';
import { Tooltip } from './Tooltip';

beforeEach(() => jest.useFakeTimers());

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test.each([
  [{}, 0, Infinity],
  [{ delay: 400 }, 400, Infinity],
  [{ duration: 5000 }, 0, 5000],
  [{ delay: 400, duration: 5000 }, 400, 5400],
])('a tooltip with %j appears after %i ms and disappears after %d', async (times, from, to) => {
  render(
    <>
      <BubbleTooltip {...times}>
        <TextView>Two offers</TextView>
      </BubbleTooltip>
      <TalkBubbleTooltip {...times} text="Two offers" />
    </>,
  );
  const count = () => screen.queryAllByText('Two offers').length;
  expect(count()).toBe(from ? 0 : 2);
  await advance(from);
  expect(count()).toBe(2);
  await advance((to === Infinity ? 60_000 : to) - from - 1);
  expect(count()).toBe(2);
  await advance(1);
  expect(count()).toBe(to === Infinity ? 2 : 0);
});

test('tips do not interrupt screen readers, but answers are read out', () => {
  const readOut = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  render(
    <>
      <TalkBubbleTooltip text="Tap a match" />
      <Tooltip text="Tap a squad" />
      <TalkBubble text="Bonus expires" />
    </>,
  );
  expect(readOut.mock.calls).toEqual([['Bonus expires']]);
});

test('the coach speaks once per phase, shortly after the clip has loaded', async () => {
  const coach = (phase: 1 | 2) => (
    <DashboardCoachMark
      coachMarkPhase={phase}
      coachMarkAnimation={() => undefined}
      hideCoachMark={() => undefined}
    />
  );
  render(coach(1));
  await advance(1999);
  screen.rerender(coach(2));
  await advance(1999);
  expect(loadedSound.play).not.toHaveBeenCalled();
  await advance(1);
  expect(loadedSound.play).toHaveBeenCalledTimes(1);
  expect(new Set(sound.load.mock.calls.flat()).size).toBe(2);

  screen.unmount();
  expect(loadedSound.release).toHaveBeenCalledTimes(2);
});

test('an error message replaces the description after ten seconds if a request has failed', async () => {
  render(<Loader description="Loading Squads" contentName="Your squads" />);
  screen.getByText('Loading Squads');
  await advance(10_000);
  screen.getByText('Loading Squads');
  act(countFailure);
  screen.getByText('Your squads could not be loaded. Trying again…');
});
