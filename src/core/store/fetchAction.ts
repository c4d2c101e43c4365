/** An answer of the servers, or the news that there is none. */
export type FetchAction<Type extends string, Payload> =
  ({ type: Type; unableToFetch?: false } & Payload) | { type: Type; unableToFetch: true };
