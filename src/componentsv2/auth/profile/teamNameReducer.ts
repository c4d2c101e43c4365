import { hasWhiteSpace } from '../../../core/validation/textChecks';
import { validationMessage } from '../../../core/validation/validationMessage';

export interface TeamNameChoice {
  name: string;
  /** "invalid" if the field's rules reject it. The others come from the server. */
  availability?: 'invalid' | 'available' | 'unavailable';
  /** The server is checking the name. */
  apiCheck: boolean;
  /** Also true while the server is checking the name. */
  teamNameCheck: boolean;
  /** The name is an unchanged suggestion of the server. */
  suggestionClick: boolean;
  suggestions: readonly string[];
  /** The name to check after a pause in typing. */
  toCheck?: string;
}

export type TeamNameAction =
  | { type: 'change' | 'endEditing'; text: string; isInvalid: boolean }
  | { type: 'pick'; suggestion: string }
  | { type: 'check' }
  | { type: 'response'; text: string; suggestions?: readonly string[] };

const unchecked = { apiCheck: false, teamNameCheck: false, suggestionClick: false };

export const initialChoice: TeamNameChoice = { ...unchecked, name: '', suggestions: [] };

const startsWithDigit = (name: string) => /^\d/.test(name);

export function teamNameReducer(state: TeamNameChoice, action: TeamNameAction): TeamNameChoice {
  switch (action.type) {
    case 'change': {
      const { text: name, isInvalid } = action;
      const next = { ...state, ...unchecked, name, toCheck: undefined };
      if (state.availability === 'available') return { ...next, availability: undefined };
      return isInvalid
        ? { ...next, availability: 'invalid' }
        : { ...next, availability: undefined, toCheck: name };
    }
    case 'endEditing': {
      const { text: name, isInvalid } = action;
      if (shouldCheckOnBlur(state, isInvalid)) {
        // A name that is taken stays so until the server responds again.
        const isKnown = state.availability === 'unavailable' && state.name === name;
        return isKnown ? state : { ...state, name, availability: undefined };
      }
      return {
        ...state,
        name,
        availability: state.availability === 'available' ? undefined : 'invalid',
      };
    }
    case 'pick': {
      const { suggestion: name } = action;
      return {
        ...unchecked,
        name,
        availability: 'available',
        suggestionClick: true,
        suggestions: [],
        toCheck: startsWithDigit(name) ? undefined : name,
      };
    }
    case 'check':
      return { ...state, toCheck: undefined, apiCheck: true, teamNameCheck: true };
    case 'response': {
      const { text, suggestions = [] } = action;
      // The user has changed the name in the meantime.
      if (text !== state.name) return state;
      if (suggestions.length > 0)
        return { ...state, ...unchecked, availability: 'unavailable', suggestions };
      const availability = state.availability === 'unavailable' ? undefined : state.availability;
      return {
        ...state,
        availability,
        apiCheck: false,
        teamNameCheck: true,
        suggestions: [],
      };
    }
  }
}

export const shouldCheckOnBlur = ({ availability }: TeamNameChoice, isInvalid: boolean): boolean =>
  availability !== 'available' && !isInvalid;

export const isUsable = ({ teamNameCheck, suggestionClick }: TeamNameChoice): boolean =>
  teamNameCheck || suggestionClick;

/** The name may be valid, but the server has not checked it yet. */
export const isUnchecked = (state: TeamNameChoice): boolean =>
  !isUsable(state) && !state.availability && state.name !== '';

const texts = validationMessage.teamName;

export function getTeamNameMessage({ name, availability }: TeamNameChoice): string {
  if (!availability) return '';
  if (!name.trim()) return texts.emptyError;
  if (hasWhiteSpace(name)) return texts.BlankSpaceError;
  if (startsWithDigit(name)) return 'Username should not start with a number.';
  if (name.length > 15) return texts.maxError;
  if (name.length < 4) return texts.validationError;
  if (availability === 'available') return '';
  return availability === 'unavailable' ? 'Username is not available' : texts.alphaNumericError;
}
