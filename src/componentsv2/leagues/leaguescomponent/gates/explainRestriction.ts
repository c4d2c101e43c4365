import type { Actions } from '../../../../api';
import { isPlaystoreBuild } from '../../../../core/config';
import { store } from '../../../../core/store';
import { restrictionTexts } from '../../../../ui/account/restriction';

/**
 * Explains why the user may not play for money. In the Play Store build, the card for the Aadhaar
 * check shakes. Other builds have no such card, and name the restricted states.
 */
export function explainRestriction(
  actions: Pick<Actions, 'showErrorMessage' | 'updateAadhaarShakeAnimation'>,
  fromStore = isPlaystoreBuild,
): void {
  if (fromStore) return actions.updateAadhaarShakeAnimation(1);
  const { restricted_states: restrictedStates } = store.getState().userReducer.restrictedStates;
  const { title, text: description } = restrictionTexts({ restrictedStates });
  actions.showErrorMessage({ title, description, isSuccess: false });
}
