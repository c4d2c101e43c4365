export interface PhoneSelected {
  /** Formatted by the phone. */
  credential?: string;
  /** -1 if the user has selected a number, otherwise 0 or 1001. */
  resultCode: number;
}

/** Also used if the system has no such list. */
export const noNumberSelected: PhoneSelected = { resultCode: 1001 };

/** The system's list of the phone's own numbers. */
export interface PhoneHint {
  /** Opens the list. Subscribers receive the result. */
  phoneSelection: () => void;
  subscribe: (listener: (selected: PhoneSelected) => void) => () => void;
}
