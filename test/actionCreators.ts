import type { Sandbox } from '../sandbox/server';
import { testUserNumber } from '../sandbox/users/people';
import type { User } from '../sandbox/users/users';
import { actions } from '../src/api';
import { endSession } from '../src/api/http/client';
import * as t from '../src/core/actionTypes';
import type { ToastContent } from '../src/core/records/toast';
import { store, type Action, type Dispatch, type Thunk } from '../src/core/store';
import { setUpSandbox } from './sandbox';

/** Passed to action creators as callback and navigation. */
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

/** After a refused request, anything that is not listed here must not happen. */
export interface Effect {
  /** Values in the Redux store afterwards, by path. */
  state?: Record<string, unknown>;
  /** The dispatched actions without toasts. Only the given fields are compared. */
  dispatched?: object[];
  success?: [title: string, description: string];
  failure?: [title: string, description: string];
  callbackCalls?: unknown[][];
  navigateCalls?: unknown[][];
  /** The status of the refused request, if not 500. */
  status?: number;
}

export const dispatchesFailure = (type: string): Effect => ({
  dispatched: [{ type, unableToFetch: true }],
});
export const nonEmptyList = expect.arrayContaining([expect.anything()]) as unknown;

type Creation = Action | Thunk<unknown>;

/** A call and its effect. For calls that send requests, also the effect if the server fails. */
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

  // Some action creators return whether they have succeeded.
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
 * Calls all action creators of a group. The type check requires a row for each. Those that send
 * requests are first called with failing servers.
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

/** Starts the sandbox, and signs a user in to the app. */
export function setUpSignedInUser(): { sandbox: Sandbox; me: () => User } {
  const sandbox = setUpSandbox();
  beforeAll(() => actions.loginWithPassword(testUserNumber, 'zorvani1', navigation));
  // Events are sent half a second late, so the sandbox must stay open until then.
  afterAll(() => new Promise((resolve) => setTimeout(resolve, 600)));
  afterAll(endSession);
  return { sandbox, me: () => sandbox.world.users.withNumber(testUserNumber)! };
}
