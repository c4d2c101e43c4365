import { setUpSandbox } from './sandbox';
import type { Sandbox } from '../sandbox/server';
import { player } from '../sandbox/users/people';
import type { User } from '../sandbox/users/users';
import { actions } from '../src/api';
import { endSession } from '../src/api/http/client';
import * as t from '../src/core/actionTypes';
import type { ToastContent } from '../src/core/records/toast';
import { store, type Action, type Dispatch, type Thunk } from '../src/core/store';

/** What the creators are handed to call back, and to move between screens. */
export const callbackMock = jest.fn();
export const navigation = {
  navigate: jest.fn(),
  push: jest.fn(),
  leaveFor: jest.fn(),
  goBack: jest.fn(),
  pop: jest.fn(),
  popToTop: jest.fn(),
  dispatch: jest.fn(),
  getParam: jest.fn(),
  state: { routeName: 'Here', key: 'here' },
  isFocused: () => true,
  addListener: () => ({ remove: () => {} }),
};

/** What comes of a call. Where a refusal is expected, what it does not name must not happen. */
export interface Effect {
  /** Values in the store afterwards, by their paths. */
  state?: Record<string, unknown>;
  /** The creator's own actions but for toasts, each as far as it matters. */
  dispatched?: object[];
  success?: [title: string, description: string];
  failure?: [title: string, description: string];
  callbackCalls?: unknown[][];
  navigateCalls?: unknown[][];
  /** Of a refusal: its status, where a server that breaks down says nothing. */
  status?: number;
}

export const dispatchesFailure = (type: string): Effect => ({
  dispatched: [{ type, unableToFetch: true }],
});
export const nonEmptyList = expect.arrayContaining([expect.anything()]) as unknown;

type Creation = Action | Thunk<unknown>;

/** A call and its effect; for one that asks the servers also the effect when they break down. */
export type Row = [call: () => Creation, effect: Effect | (() => Effect), refused?: Effect];

interface CallResult {
  outcome: unknown;
  sent: Action[];
  toasts: ToastContent[];
}

async function callAndRecord(creation: Creation): Promise<CallResult> {
  const result: CallResult = { outcome: undefined, sent: [], toasts: [] };
  const followUps: unknown[] = [];
  const dispatch = ((next: Creation) => {
    if (typeof next === 'function') {
      const outcome = store.dispatch(next);
      followUps.push(outcome);
      return outcome;
    }
    if (next.type === t.TOGGLE_ERROR_MESSAGE && next.showToast && !next.errorMessage?.type) {
      result.toasts.push({ isSuccess: false, ...next.errorMessage });
    } else {
      result.sent.push(next);
    }
    return store.dispatch(next);
  }) as Dispatch;
  if (typeof creation === 'function') {
    result.outcome = await creation(dispatch, () => store.getState());
  } else dispatch(creation);
  await Promise.all(followUps);
  return result;
}

async function callAndCheck(
  creation: Creation,
  effect: Effect | (() => Effect),
  isFailure: boolean,
) {
  callbackMock.mockClear();
  navigation.navigate.mockClear();
  const { outcome, sent, toasts } = await callAndRecord(creation);
  const expected = typeof effect === 'function' ? effect() : effect;

  // Those that say whether they have worked.
  if (typeof outcome === 'boolean') expect(outcome).toBe(!isFailure);
  if (expected.dispatched || isFailure) {
    expect(sent).toEqual(
      (expected.dispatched ?? []).map((action) => expect.objectContaining(action)),
    );
  }
  const [title, description] = expected.success ?? expected.failure ?? [];
  expect(toasts).toEqual(
    title === undefined ? [] : [{ title, description, isSuccess: expected.success !== undefined }],
  );
  expect(callbackMock.mock.calls).toEqual(expected.callbackCalls ?? []);
  expect(navigation.navigate.mock.calls).toEqual(expected.navigateCalls ?? []);
  for (const [path, value] of Object.entries(expected.state ?? {})) {
    expect(store.getState()).toHaveProperty(path, value);
  }
}

/**
 * Calls the creators of a group one after the other; the type check sees that none is missing. Those
 * that ask the servers are called first while these are down.
 */
export function testActionCreators<Group extends object>(
  { interference }: Sandbox,
  rows: Record<keyof Group, Row>,
): void {
  test.each(Object.entries<Row>(rows))('%s', async (_name, [call, effect, refused]) => {
    if (refused) {
      interference.add({ path: '/', status: refused.status ?? 500, times: Infinity });
      await callAndCheck(call(), refused, true);
      interference.clear();
    }
    await callAndCheck(call(), effect, false);
    interference.clear();
  });
}

/** The sandbox, with its player signed in to the app. */
export function setUpSignedInUser(): { sandbox: Sandbox; me: () => User } {
  const sandbox = setUpSandbox();
  beforeAll(() => actions.loginWithPassword(player, 'zorvani1', navigation));
  // The last events are posted half a second late. What is asked for again and again ends with the session.
  afterAll(() => new Promise((resolve) => setTimeout(resolve, 600)));
  afterAll(endSession);
  return { sandbox, me: () => sandbox.world.users.withNumber(player)! };
}
