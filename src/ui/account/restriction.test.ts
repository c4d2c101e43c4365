import { restrictionTexts, stateNames } from './restriction';

test.each([
  [['ANDHRA PRADESH', 'ASSAM', 'SIKKIM'], 'ANDHRA PRADESH, ASSAM & SIKKIM'],
  [['AP', 'Assam'], 'Assam'],
  [['Assam', 'Odisha', 'TG'], 'Assam, Odisha'],
  [['Assam', 'AS', 'Odisha', 'OD', 'Telangana'], 'Assam, Odisha & Telangana'],
  [[], ''],
])('the states %j read "%s"', (entries, text) => {
  expect(stateNames(entries)).toBe(text);
});

test('a location restriction takes precedence over the age, and the age over the state', () => {
  const restrictedStates = ['Assam'];
  const title = (reasons: object) => restrictionTexts({ restrictedStates, ...reasons }).title;
  expect(title({ byLocation: true, byAge: true })).toBe('Your location is restricted');
  expect(title({ byAge: true })).toBe('You are below 18 years old 😓');
  expect(title({ isVisitor: true })).toBe('Your location is restricted');
  expect(title({})).toBe('You are from a restricted state 😓');
});

test.each([{}, { byLocation: true }])(
  'only the Play Store build blocks withdrawals: %j',
  (reason) => {
    const text = (fromStore: boolean) =>
      restrictionTexts({ restrictedStates: ['Assam'], ...reason }, fromStore).text;
    expect(text(true)).toContain('withdraw');
    expect(text(false)).not.toContain('withdraw');
  },
);
