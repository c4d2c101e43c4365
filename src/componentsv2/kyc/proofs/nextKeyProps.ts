/** For a field whose keyboard leads to the next one, and stays open on the way. */
export const nextKeyProps = { returnKeyType: 'next', submitBehavior: 'submit' } as const;
