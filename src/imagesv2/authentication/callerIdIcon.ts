/**
 * A white telephone receiver with a small tick at its upper right, both in a single stroked path.
 */
export const callerIdIcon =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none"><path d="M6.6 3.5h2.6l1.5 4-2 1.6a12 12 0 0 0 5.2 5.2l1.6-2 4 1.5v2.6a2.4 2.4 0 0 1-2.6 2.4A15.5 15.5 0 0 1 4.2 6.1a2.4 2.4 0 0 1 2.4-2.6zM14 6.2l2 2 4-4.2" stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/></svg>';
