import { render, screen } from '@testing-library/react-native';

import { LineupStatus } from './LineupStatus';

const advice = 'May or may not be playing. Please do your own research.';

test.each([
  [{ lineupcount: 21 }, ['21 in lineups']],
  [{ lineupcount: 22 }, []],
  [{ lineupcount: 0, lineupMessage: 'Lineups out' }, ['0 in lineups', 'Lineups out']],
  [{ lineupText: 'Playing' }, []],
  [{ lineupText: 'Playing', lineupCountColor: '#00CE22' }, ['Playing']],
  [{ isPoorBroadcastMatch: true, lineupcount: 5 }, ['Probable XI', advice, advice]],
  [{ isPoorBroadcastMatch: true, lineupMessage: 'Lineups out' }, ['Lineups out']],
])('%j reads %j', (props, lines) => {
  render(<LineupStatus {...props} />);
  const shown = screen.queryAllByText(/./, { includeHiddenElements: true });
  expect(shown.map((text) => [text.props.children].flat(9).join('').trim())).toEqual(lines);
});
