import { isPlaystoreBuild } from '../../core/config';

/**
 * The restricted states as text: "Assam, Odisha & Telangana". Skips the two-letter codes in the
 * list.
 */
export const stateNames = (entries: readonly string[]): string =>
  entries.reduce((text, entry, index) => {
    if (entry.length <= 2) return text;
    if (!text) return entry;
    return `${text}${index === entries.length - 1 ? ' & ' : ', '}${entry}`;
  }, '');

interface Restriction {
  restrictedStates: readonly string[];
  /** The phone's location is restricted, whatever state the profile contains. */
  byLocation?: boolean;
  /** The phone is in a restricted state, but the user lives elsewhere. */
  isVisitor?: boolean;
  byAge?: boolean;
}

/**
 * Explains why the user may not play for money. Withdrawals are blocked only in the Play Store
 * build.
 */
export function restrictionTexts(
  { restrictedStates, byLocation, isVisitor, byAge }: Restriction,
  fromStore = isPlaystoreBuild,
) {
  const states = stateNames(restrictedStates);
  if (byLocation) {
    return {
      title: 'Your location is restricted',
      text: `Residents ${states && `from ${states} & `}outside India are not allowed to ${fromStore ? 'Play, deposit & withdraw' : 'Play & deposit'} in Zorvani as per the govt. laws`,
    };
  }
  if (byAge) {
    return {
      title: 'You are below 18 years old 😓',
      text: 'As per the government laws, if you are below 18 years old, you are not allowed to play,\n deposit or withdraw in Zorvani',
    };
  }
  return {
    title: isVisitor ? 'Your location is restricted' : 'You are from a restricted state 😓',
    text: `As per the state government laws, if you are ${states && `in/from ${states} or `}outside India, you are not allowed to ${fromStore ? 'play, deposit or withdraw' : 'play or deposit'} in Zorvani`,
  };
}
