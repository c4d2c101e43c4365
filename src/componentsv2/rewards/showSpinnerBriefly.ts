import { wait } from '../../core/wait';

/** For how long the spinner turns after a pull. What was asked for comes when it comes. */
export const showSpinnerBriefly = (): Promise<void> => wait(300);
