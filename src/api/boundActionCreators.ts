import type { Thunk } from '../core/store';

/**
 * Action creators as screens call them: with the same arguments, but dispatched to the Redux store.
 * They return the result of the thunk, or the plain action.
 */
export type BoundActionCreators<Creators> = {
  readonly [Name in keyof Creators]: Creators[Name] extends (...args: infer Args) => infer Result
    ? (...args: Args) => Result extends Thunk<infer Outcome> ? Outcome : Result
    : never;
};
