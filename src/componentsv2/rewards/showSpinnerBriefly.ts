import { wait } from '../../core/async/wait';

/** Shows the spinner for a moment after a pull. It does not wait for the responses. */
export const showSpinnerBriefly = (): Promise<void> => wait(300);
