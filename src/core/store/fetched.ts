/** An answer of the servers, or the news that there is none. */
export type Fetched<Type extends string, Answer> =
  ({ type: Type; unableToFetch?: false } & Answer) | { type: Type; unableToFetch: true };
