export interface PhoneSelected {
  /** The number as the phone formats it. */
  credential?: string;
  /** -1: a number was picked; 0 or 1001: none was. */
  resultCode: number;
}

/** What a system without such a list answers. */
export const noNumberSelected: PhoneSelected = { resultCode: 1001 };

/** The system's list of the phone's own numbers. */
export interface PhoneHint {
  /** Opens it; the outcome goes to the subscribers. */
  phoneSelection: () => void;
  subscribe: (listener: (selected: PhoneSelected) => void) => () => void;
}
