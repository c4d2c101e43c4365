import type { Actions } from '../../../../api';
import { isPlaystoreBuild } from '../../../../core/config';
import { store } from '../../../../core/store';
import { restrictionTexts } from '../../../../ui/restriction';

/**
 * For whoever may not play for money. In the store's build the card that asks for the Aadhaar check shakes; in
 * others, which have none, the user's state is the reason.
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
