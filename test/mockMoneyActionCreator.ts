import { endSession } from '../src/api/http/client';
import { type MoneyOperation, oneAtATime } from '../src/api/money';
import { store } from '../src/core/store';

// What one test leaves under way holds up none that follows.
afterEach(endSession);

/** A stand-in for a creator that moves money: under way for its operation until it ends, like the real ones. */
export const mockMoneyActionCreator =
  <Args extends unknown[]>(
    move: (...args: Args) => Promise<void>,
    operationOf: (first: Args[0], second: Args[1]) => MoneyOperation,
  ) =>
  (...args: Args): Promise<void> =>
    store.dispatch(
      oneAtATime(
        (...own: Args) =>
          () =>
            move(...own),
        operationOf,
      )(...args),
    );
