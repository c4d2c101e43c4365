import type { Thunk } from '../core/store';

/**
 * Action creators as screens get them: called with the same arguments, dispatched on the store, and
 * answering what `dispatch` returns: a task's own result, or the plain action.
 */
export type BoundActionCreators<Creators> = {
  readonly [Name in keyof Creators]: Creators[Name] extends (...args: infer Args) => infer Result
    ? (...args: Args) => Result extends Thunk<infer Outcome> ? Outcome : Result
    : never;
};
