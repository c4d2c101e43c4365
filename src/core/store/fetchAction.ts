/** An action with a response, or with `unableToFetch` if the request failed. */
export type FetchAction<Type extends string, Payload> =
  ({ type: Type; unableToFetch?: false } & Payload) | { type: Type; unableToFetch: true };
