import { endSession } from '../api/http/client';
import { getGateDecisions, getGateStep, storeGateDecision, type GateStep } from './depositGate';

const route = (name: string, params?: object) => ({ key: name, name, params: { ...params } });
const noDecisions = { restrictionModalRaised: false, gateActionTriggered: false };
const historyParams = { fromScreen: 'History' };

test.each<
  [string, ReturnType<typeof route>, string, Partial<typeof noDecisions>, boolean, GateStep]
>([
  ['from the wallet', route('Wallet'), 'AddMoney', {}, false, deposit('Wallet')],
  ['from a league', route('Leagues'), 'AddMoney', {}, false, deposit('Leagues')],
  [
    'from an old league',
    route('Leagues', historyParams),
    'AddMoney',
    {},
    false,
    deposit('History'),
  ],
  ['new params only', route('AddMoney'), 'AddMoney', {}, false, undefined],
  ['let through', route('Wallet'), 'AddMoney', { gateActionTriggered: true }, false, undefined],
  [
    'barred',
    route('Wallet'),
    'AddMoney',
    { restrictionModalRaised: true },
    false,
    'showRestriction',
  ],
  ['Aadhaar in the store build', route('Kyc'), 'KycAadhaar', {}, true, check('Kyc')],
  ['Aadhaar elsewhere', route('Kyc'), 'KycAadhaar', {}, false, undefined],
  ['any other screen', route('Wallet'), 'Kyc', {}, true, undefined],
])('%s', (_, previous, current, decisions, fromStore, step) => {
  const allDecisions = { ...noDecisions, ...decisions };
  expect(getGateStep(previous, route(current), allDecisions, fromStore)).toEqual(step);
});

function deposit(fromScreen: string): GateStep {
  return { isDeposit: true, fromScreen };
}

function check(fromScreen: string): GateStep {
  return { isDeposit: false, fromScreen };
}

test('what the gate decided holds until the user leaves', () => {
  storeGateDecision({ gateActionTriggered: true });
  storeGateDecision({ restrictionModalRaised: true });
  expect(getGateDecisions()).toEqual({ restrictionModalRaised: true, gateActionTriggered: true });
  endSession();
  expect(getGateDecisions()).toEqual(noDecisions);
});
