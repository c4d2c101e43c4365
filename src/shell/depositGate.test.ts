/*
 * Checks which step getGateStep asks for when the user moves from one screen to another, and how
 * long stored decisions last. The table passes decisions and build type as arguments, so its rows
 * don't depend on the state kept in the module. The last test uses that state through
 * storeGateDecision and getGateDecisions.
 */
import { endSession } from '../api/http/client';
import { getGateDecisions, getGateStep, storeGateDecision, type GateStep } from './depositGate';

const route = (name: string, params?: object) => ({ key: name, name, params: { ...params } });
const noDecisions = { restrictionModalRaised: false, gateActionTriggered: false };
/**
 * A league opened from the history is still the route Leagues; only this param makes the step name
 * History instead.
 */
const historyParams = { fromScreen: 'History' };

test.each<
  [string, ReturnType<typeof route>, string, Partial<typeof noDecisions>, boolean, GateStep]
>([
  ['a deposit from the wallet', route('Wallet'), 'AddMoney', {}, false, deposit('Wallet')],
  ['a deposit from a league', route('Leagues'), 'AddMoney', {}, false, deposit('Leagues')],
  [
    'a deposit from the match history',
    route('Leagues', historyParams),
    'AddMoney',
    {},
    false,
    deposit('History'),
  ],
  ['a change of params', route('AddMoney'), 'AddMoney', {}, false, undefined],
  [
    'a deposit after one that was allowed',
    route('Wallet'),
    'AddMoney',
    { gateActionTriggered: true },
    false,
    undefined,
  ],
  [
    'a deposit after one that was refused',
    route('Wallet'),
    'AddMoney',
    { restrictionModalRaised: true },
    false,
    'showRestriction',
  ],
  ['the Aadhaar form in the Play Store build', route('Kyc'), 'KycAadhaar', {}, true, check('Kyc')],
  ['the Aadhaar form in other builds', route('Kyc'), 'KycAadhaar', {}, false, undefined],
  ['any other screen', route('Wallet'), 'Kyc', {}, true, undefined],
])('%s leads to the right step', (_, previous, current, decisions, fromStore, step) => {
  // A row names only the decisions that differ. Passing the full object also keeps getGateStep
  // from falling back to the stored ones.
  const allDecisions = { ...noDecisions, ...decisions };
  expect(getGateStep(previous, route(current), allDecisions, fromStore)).toEqual(step);
});

/**
 * A function declaration is hoisted, so the table above can already call it.
 */
function deposit(fromScreen: string): GateStep {
  return { isDeposit: true, fromScreen };
}

function check(fromScreen: string): GateStep {
  return { isDeposit: false, fromScreen };
}

// The second call must keep what the first one stored, since each passes only one of the two
// flags. Nothing resets them explicitly: they are stored with their session's number and ignored
// once currentSession returns another.
test('decisions of the gate end with the session', () => {
  storeGateDecision({ gateActionTriggered: true });
  storeGateDecision({ restrictionModalRaised: true });
  expect(getGateDecisions()).toEqual({ restrictionModalRaised: true, gateActionTriggered: true });
  endSession();
  expect(getGateDecisions()).toEqual(noDecisions);
});
