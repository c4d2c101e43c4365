import { endSession } from '../api/http/client';
import { getGateDecisions, getGateStep, storeGateDecision, type GateStep } from './depositGate';

const entry = (name: string, params?: object) => ({ key: name, name, params: { ...params } });
const open = { restrictionModalRaised: false, gateActionTriggered: false };
const history = { fromScreen: 'History' };

test.each<[string, ReturnType<typeof entry>, string, Partial<typeof open>, boolean, GateStep]>([
  ['from the wallet', entry('Wallet'), 'AddMoney', {}, false, deposit('Wallet')],
  ['from a league', entry('Leagues'), 'AddMoney', {}, false, deposit('Leagues')],
  ['from an old league', entry('Leagues', history), 'AddMoney', {}, false, deposit('History')],
  ['new params only', entry('AddMoney'), 'AddMoney', {}, false, undefined],
  ['let through', entry('Wallet'), 'AddMoney', { gateActionTriggered: true }, false, undefined],
  ['barred', entry('Wallet'), 'AddMoney', { restrictionModalRaised: true }, false, 'raise'],
  ['Aadhaar in the store build', entry('Kyc'), 'KycAadhaar', {}, true, check('Kyc')],
  ['Aadhaar elsewhere', entry('Kyc'), 'KycAadhaar', {}, false, undefined],
  ['any other screen', entry('Wallet'), 'Kyc', {}, true, undefined],
])('%s', (_, previous, current, decisions, fromStore, step) => {
  const decided = { ...open, ...decisions };
  expect(getGateStep(previous, entry(current), decided, fromStore)).toEqual(step);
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
  expect(getGateDecisions()).toEqual(open);
});
