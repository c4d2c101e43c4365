/** Shows a "next" key on the keyboard, and keeps the keyboard open when it is pressed. */
export const nextKeyProps = { returnKeyType: 'next', submitBehavior: 'submit' } as const;
