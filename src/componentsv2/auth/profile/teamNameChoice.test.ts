/*
 * Plays out how a new user settles on a team name, by folding events over `noName`. Typing sets
 * `toCheck`, `ask` marks the check as running, and an answer with suggestions means that the name
 * is taken. Tests look at three results: whether the name is usable, what the user reads, and
 * which name is still to be checked.
 */
import {
  chooseTeamName,
  isUsable,
  noName,
  teamNameMessage,
  type TeamNameChoice,
  type TeamNameEvent,
} from './teamNameChoice';

const type = (text: string, isRefused = false): TeamNameEvent => ({
  type: 'change',
  text,
  isRefused,
});
/**
 * Leaving the field is its own event: unlike a change, it keeps a name known to be taken marked as
 * such.
 */
const leave = (text: string): TeamNameEvent => ({ type: 'endEditing', text, isRefused: false });
const ask: TeamNameEvent = { type: 'ask' };
/**
 * No list and an empty list both mean that the name is free.
 */
const response = (text: string, suggestions?: string[]): TeamNameEvent => ({
  type: 'answer',
  text,
  suggestions,
});
const pick = (suggestion: string): TeamNameEvent => ({ type: 'pick', suggestion });

const after = (...events: TeamNameEvent[]): TeamNameChoice => events.reduce(chooseTeamName, noName);
/**
 * The common starting point for later rows: "AshaXI" is taken and two suggestions are on offer.
 */
const taken = [type('AshaXI'), ask, response('AshaXI', ['AshaXI11', 'TheAshaXI'])];

// The rules are tried in order, so "Asha$" gets the special-character message only because blanks,
// a leading digit and both length limits have been ruled out.
test.each([
  ['', 'Username cannot be empty'],
  ['Asha XI', 'Blank space are not allowed'],
  ['1Asha', 'Username should not start with a number.'],
  ['AshaAshaAshaAsha', 'Username cannot be more than 15 characters'],
  ['As', 'Username should be greater than 3 characters'],
  ['Asha$', 'Username cannot have special characters'],
])('"%s" is refused: %s', (name, message) => {
  const choice = after(type(name, true));
  expect(choice.toCheck).toBeUndefined();
  expect(isUsable(choice)).toBe(false);
  expect(teamNameMessage(choice)).toBe(message);
});

// A name counts as usable as soon as the check starts, and a picked one at once. "11AshaXI" is
// usable through the pick alone: its leading digit keeps it out of `toCheck` and still brings up a
// message. The first edit after a pick leaves `toCheck` unset; the second, "TheAsh", sets it
// again.
test.each<[string, TeamNameEvent[], { usable: boolean; message?: string; toCheck?: string }]>([
  ['typed', [type('Asha'), type('AshaX')], { usable: false, toCheck: 'AshaX' }],
  ['being checked', [type('AshaX'), ask], { usable: true }],
  ['free', [type('AshaX'), ask, response('AshaX')], { usable: true }],
  ['free, with an empty list', [type('AshaX'), ask, response('AshaX', [])], { usable: true }],
  ['taken', taken, { usable: false, message: 'Username is not available' }],
  [
    'taken, and left: it stays so while it is asked again',
    [...taken, leave('AshaXI')],
    { usable: false, message: 'Username is not available' },
  ],
  [
    'changed before the answer came',
    [...taken, type('AshaXIV'), response('AshaXI', ['A'])],
    { usable: false, toCheck: 'AshaXIV' },
  ],
  ['picked', [...taken, pick('TheAshaXI')], { usable: true, toCheck: 'TheAshaXI' }],
  [
    'picked, but taken meanwhile',
    [...taken, pick('TheAshaXI'), ask, response('TheAshaXI', ['AshaXI07'])],
    { usable: false, message: 'Username is not available' },
  ],
  [
    'picked, though it begins with a digit',
    [...taken, pick('11AshaXI')],
    { usable: true, message: 'Username should not start with a number.' },
  ],
  ['picked and changed once', [...taken, pick('TheAshaXI'), type('TheAsha')], { usable: false }],
  [
    'picked and changed twice',
    [...taken, pick('TheAshaXI'), type('TheAsha'), type('TheAsh')],
    { usable: false, toCheck: 'TheAsh' },
  ],
])('a name %s', (_, events, { usable, message = '', toCheck }) => {
  const choice = after(...events);
  expect(isUsable(choice)).toBe(usable);
  expect(teamNameMessage(choice)).toBe(message);
  expect(choice.toCheck).toBe(toCheck);
});

test('suggestions stay until one is picked or another name is free', () => {
  // Typing "Gully" keeps the old suggestions, because a change resets the flags but not the list.
  expect(after(...taken, type('Gully')).suggestions).toEqual(['AshaXI11', 'TheAshaXI']);
  expect(after(...taken, pick('TheAshaXI')).suggestions).toEqual([]);
  expect(after(...taken, type('Gully'), ask, response('Gully')).suggestions).toEqual([]);
});
