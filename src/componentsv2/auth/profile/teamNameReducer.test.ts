import {
  getTeamNameMessage,
  initialChoice,
  isUsable,
  teamNameReducer,
  type TeamNameAction,
  type TeamNameChoice,
} from './teamNameReducer';

const type = (text: string, isInvalid = false): TeamNameAction => ({
  type: 'change',
  text,
  isInvalid,
});
const blur = (text: string): TeamNameAction => ({ type: 'endEditing', text, isInvalid: false });
const check: TeamNameAction = { type: 'check' };
const respond = (text: string, suggestions?: string[]): TeamNameAction => ({
  type: 'response',
  text,
  suggestions,
});
const pick = (suggestion: string): TeamNameAction => ({ type: 'pick', suggestion });

const applyActions = (...events: TeamNameAction[]): TeamNameChoice =>
  events.reduce(teamNameReducer, initialChoice);
const taken = [type('AshaXI'), check, respond('AshaXI', ['AshaXI11', 'TheAshaXI'])];

test.each([
  ['', 'Username cannot be empty'],
  ['Asha XI', 'Blank space are not allowed'],
  ['1Asha', 'Username should not start with a number.'],
  ['AshaAshaAshaAsha', 'Username cannot be more than 15 characters'],
  ['As', 'Username should be greater than 3 characters'],
  ['Asha$', 'Username cannot have special characters'],
])('the name "%s" is rejected with "%s"', (name, message) => {
  const choice = applyActions(type(name, true));
  expect(choice.toCheck).toBeUndefined();
  expect(isUsable(choice)).toBe(false);
  expect(getTeamNameMessage(choice)).toBe(message);
});

test.each<[string, TeamNameAction[], { usable: boolean; message?: string; toCheck?: string }]>([
  ['typed', [type('Asha'), type('AshaX')], { usable: false, toCheck: 'AshaX' }],
  ['being checked', [type('AshaX'), check], { usable: true }],
  ['available', [type('AshaX'), check, respond('AshaX')], { usable: true }],
  ['available, with an empty list', [type('AshaX'), check, respond('AshaX', [])], { usable: true }],
  ['taken', taken, { usable: false, message: 'Username is not available' }],
  [
    'taken, after blur',
    [...taken, blur('AshaXI')],
    { usable: false, message: 'Username is not available' },
  ],
  [
    'changed before the response',
    [...taken, type('AshaXIV'), respond('AshaXI', ['A'])],
    { usable: false, toCheck: 'AshaXIV' },
  ],
  [
    'selected from the suggestions',
    [...taken, pick('TheAshaXI')],
    { usable: true, toCheck: 'TheAshaXI' },
  ],
  [
    'selected, but taken in the meantime',
    [...taken, pick('TheAshaXI'), check, respond('TheAshaXI', ['AshaXI07'])],
    { usable: false, message: 'Username is not available' },
  ],
  [
    'selected, with a digit at its start',
    [...taken, pick('11AshaXI')],
    { usable: true, message: 'Username should not start with a number.' },
  ],
  ['selected and changed once', [...taken, pick('TheAshaXI'), type('TheAsha')], { usable: false }],
  [
    'selected and changed twice',
    [...taken, pick('TheAshaXI'), type('TheAsha'), type('TheAsh')],
    { usable: false, toCheck: 'TheAsh' },
  ],
])('a name %s has the right state and message', (_, events, { usable, message = '', toCheck }) => {
  const choice = applyActions(...events);
  expect(isUsable(choice)).toBe(usable);
  expect(getTeamNameMessage(choice)).toBe(message);
  expect(choice.toCheck).toBe(toCheck);
});

test('suggestions stay until one is selected or another name is available', () => {
  expect(applyActions(...taken, type('Gully')).suggestions).toEqual(['AshaXI11', 'TheAshaXI']);
  expect(applyActions(...taken, pick('TheAshaXI')).suggestions).toEqual([]);
  expect(applyActions(...taken, type('Gully'), check, respond('Gully')).suggestions).toEqual([]);
});
