import { endSession } from '../src/api/http/client';
import { oneAtATime, type Subject } from '../src/api/money';
import { store } from '../src/core/store';

// What one test leaves under way holds up none that follows.
afterEach(endSession);

/** A stand-in for a creator that moves money: under way for its subject until it ends, like the real ones. */
export const moving =
  <Args extends unknown[]>(
    move: (...args: Args) => Promise<void>,
    subjectOf: (first: Args[0], second: Args[1]) => Subject,
  ) =>
  (...args: Args): Promise<void> =>
    store.dispatch(
      oneAtATime(
        (...own: Args) =>
          () =>
            move(...own),
        subjectOf,
      )(...args),
    );
