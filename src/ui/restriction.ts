import { isPlaystoreBuild } from '../core/config';

/** The barred states for a sentence: "Assam, Odisha & Telangana". The list also holds two-letter codes. */
export const stateNames = (entries: readonly string[]): string =>
  entries.reduce((text, entry, index) => {
    if (entry.length <= 2) return text;
    if (!text) return entry;
    return `${text}${index === entries.length - 1 ? ' & ' : ', '}${entry}`;
  }, '');

interface Restriction {
  restrictedStates: readonly string[];
  /** The user was found to be there now, whatever state the profile names. */
  byLocation?: boolean;
  /** The phone is in a barred state, but the user does not live there. */
  isVisitor?: boolean;
  byAge?: boolean;
}

/** Why somebody may not play for money. Only the Play Store build stops withdrawals, too. */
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
