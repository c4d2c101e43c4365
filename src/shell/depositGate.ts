import { currentSession } from '../api/http/client';
import { isPlaystoreBuild } from '../core/config';
import type { Route } from './navigation/navigationReducer';
import type { LocationGateHandle } from './rootOverlays';

interface Decisions {
  /** A deposit was barred: the next one is, too. */
  restrictionModalRaised: boolean;
  /** A deposit was let through: the next ones need no check. */
  gateActionTriggered: boolean;
}

const noDecisions: Decisions = { restrictionModalRaised: false, gateActionTriggered: false };
let stored = { session: 0, decisions: noDecisions };

/** What the location gate has decided about the user. The next one to sign in begins anew. */
export const getGateDecisions = (): Decisions =>
  stored.session === currentSession() ? stored.decisions : noDecisions;

export function storeGateDecision(decision: Partial<Decisions>): void {
  stored = { session: currentSession(), decisions: { ...getGateDecisions(), ...decision } };
}

interface Check {
  isDeposit: boolean;
  fromScreen: string;
}

export type GateStep = 'showRestriction' | Check | undefined;

/** The screens that the gate may stand before. */
export const hasLocationGate = ({ name }: Route): boolean =>
  name === 'AddMoney' || name === 'KycAadhaar';

/** What stands between the user and the screen that has just opened. */
export function getGateStep(
  previous: Route,
  current: Route,
  decisions = getGateDecisions(),
  fromStore = isPlaystoreBuild,
): GateStep {
  if (fromStore && current.name === 'KycAadhaar') {
    return { isDeposit: false, fromScreen: previous.name };
  }
  if (current.name !== 'AddMoney' || previous.name === 'AddMoney') return undefined;
  if (decisions.restrictionModalRaised) return 'showRestriction';
  if (decisions.gateActionTriggered) return undefined;
  const isFromHistory = previous.name === 'Leagues' && previous.params?.fromScreen === 'History';
  return { isDeposit: true, fromScreen: isFromHistory ? 'History' : previous.name };
}

/** The location gate loads after the start, and a link may open a deposit before: its check waits. */
export function createDepositGate() {
  let gate: LocationGateHandle | null = null;
  let pendingCheck: Check | undefined;

  function check(newCheck: Check): void {
    pendingCheck = gate ? undefined : newCheck;
    gate?.checkRestriction(null, newCheck.isDeposit, newCheck.fromScreen);
  }
  return {
    check,
    setGate: (handle: LocationGateHandle | null): void => {
      gate = handle;
      if (gate && pendingCheck) check(pendingCheck);
    },
    dropCheck(): void {
      pendingCheck = undefined;
      gate?.dropCheck();
    },
  };
}
