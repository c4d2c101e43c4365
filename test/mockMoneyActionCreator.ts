import { endSession } from '../src/api/http/client';
import { type MoneyOperation, oneAtATime } from '../src/api/payments/moneyOperations';
import { store } from '../src/core/store';

// An operation that is still in progress would block those of the next test.
afterEach(endSession);

/** Creates a mock that is in progress until `move` has finished, like real money operations. */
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
