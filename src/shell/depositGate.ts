import { currentSession } from '../api/http/client';
import { isPlaystoreBuild } from '../core/config';
import type { Route } from './navigation/navigationReducer';
import type { LocationGateHandle } from './rootOverlays';

interface Decisions {
  /** A deposit was refused. The next ones are refused without a check. */
  restrictionModalRaised: boolean;
  /** A deposit was allowed. The next ones are allowed without a check. */
  gateActionTriggered: boolean;
}

const noDecisions: Decisions = { restrictionModalRaised: false, gateActionTriggered: false };
let stored = { session: 0, decisions: noDecisions };

/** The decisions of the location check. They are reset when another user signs in. */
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

export const hasLocationGate = ({ name }: Route): boolean =>
  name === 'AddMoney' || name === 'KycAadhaar';

/** Returns what must happen before the user may use the screen that was just opened. */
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

/**
 * Delays a check until the location gate is loaded, since a link can open the deposit screen
 * earlier.
 */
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
