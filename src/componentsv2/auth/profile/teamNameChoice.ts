import { hasWhiteSpace } from '../../../core/textChecks';
import { validationMessage } from '../../../core/validationMessage';

/** How far a new user has come with choosing a team name. */
export interface TeamNameChoice {
  name: string;
  /** The field's own rules refuse it, or what is known of it from the server. */
  mark?: 'refused' | 'available' | 'unavailable';
  /** The server is being asked. */
  apiCheck: boolean;
  /** Counts as free. */
  teamNameCheck: boolean;
  /** Picked from the server's suggestions and not changed since. */
  suggestionClick: boolean;
  suggestions: readonly string[];
  /** What to ask the server about, unless the user types on. */
  toCheck?: string;
}

export type TeamNameEvent =
  | { type: 'change' | 'endEditing'; text: string; isRefused: boolean }
  | { type: 'pick'; suggestion: string }
  | { type: 'ask' }
  | { type: 'answer'; text: string; suggestions?: readonly string[] };

const unknown = { apiCheck: false, teamNameCheck: false, suggestionClick: false };

export const noName: TeamNameChoice = { ...unknown, name: '', suggestions: [] };

const startsWithDigit = (name: string) => /^\d/.test(name);

export function chooseTeamName(choice: TeamNameChoice, event: TeamNameEvent): TeamNameChoice {
  switch (event.type) {
    case 'change': {
      const { text: name, isRefused } = event;
      const next = { ...choice, ...unknown, name, toCheck: undefined };
      if (choice.mark === 'available') return { ...next, mark: undefined };
      return isRefused ? { ...next, mark: 'refused' } : { ...next, mark: undefined, toCheck: name };
    }
    case 'endEditing': {
      const { text: name, isRefused } = event;
      if (asksAtEnd(choice, isRefused)) {
        // What is known to be taken stays so until the server says otherwise.
        const isKnown = choice.mark === 'unavailable' && choice.name === name;
        return isKnown ? choice : { ...choice, name, mark: undefined };
      }
      return { ...choice, name, mark: choice.mark === 'available' ? undefined : 'refused' };
    }
    case 'pick': {
      const { suggestion: name } = event;
      return {
        ...unknown,
        name,
        mark: 'available',
        suggestionClick: true,
        suggestions: [],
        toCheck: startsWithDigit(name) ? undefined : name,
      };
    }
    case 'ask':
      return { ...choice, toCheck: undefined, apiCheck: true, teamNameCheck: true };
    case 'answer': {
      const { text, suggestions = [] } = event;
      // It may come after the user has typed on.
      if (text !== choice.name) return choice;
      if (suggestions.length > 0)
        return { ...choice, ...unknown, mark: 'unavailable', suggestions };
      const mark = choice.mark === 'unavailable' ? undefined : choice.mark;
      return { ...choice, mark, apiCheck: false, teamNameCheck: true, suggestions: [] };
    }
  }
}

/** Whether the server is asked at once when the user leaves the field. */
export const asksAtEnd = ({ mark }: TeamNameChoice, isRefused: boolean): boolean =>
  mark !== 'available' && !isRefused;

export const isUsable = ({ teamNameCheck, suggestionClick }: TeamNameChoice): boolean =>
  teamNameCheck || suggestionClick;

/** Nothing speaks against the name, but the server has not been asked yet, or not answered. */
export const isOpen = (choice: TeamNameChoice): boolean =>
  !isUsable(choice) && !choice.mark && choice.name !== '';

const texts = validationMessage.teamName;

/** What the user reads under the field. */
export function teamNameMessage({ name, mark }: TeamNameChoice): string {
  if (!mark) return '';
  if (!name.trim()) return texts.emptyError;
  if (hasWhiteSpace(name)) return texts.BlankSpaceError;
  if (startsWithDigit(name)) return 'Username should not start with a number.';
  if (name.length > 15) return texts.maxError;
  if (name.length < 4) return texts.validationError;
  if (mark === 'available') return '';
  return mark === 'unavailable' ? 'Username is not available' : texts.alphaNumericError;
}
