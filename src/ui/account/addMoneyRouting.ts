import { failureToast } from '../../api/toast';
import { callAllEvents } from '../../core/analytics';
import { isPlaystoreBuild } from '../../core/config';
import { MINIMUM_DEPOSIT } from '../../core/format/rupees';
import type { UserData } from '../../core/records/user';
import { store } from '../../core/store';
import { NavigationService, type Routes } from '../../shell/NavigationService';

/**
 * Opens the deposit screen with the amount of an offer. In the Play Store build, the user must
 * verify the Aadhaar first.
 */
export function addMoneyRouting(
  user?: UserData,
  amount?: number,
  luckyCardOpen?: Routes['AddMoney']['luckyCardOpen'],
  fromStore = isPlaystoreBuild,
): void {
  if (store.getState().userReducer.walletBalance.deposit_service_stopped) {
    store.dispatch(
      failureToast("We're taking a break.", 'No deposits are accepted at the moment.'),
    );
    return;
  }
  if (fromStore && user?.aadhar_status !== 'Verified') {
    const params = { fromScreen: 'AddMoney', depositAmount: amount };
    return NavigationService.navigate('KycAadhaar', params);
  }
  callAllEvents('wallet_add_money', user?.user_id, { mobileNumber: user?.mobile_number });
  NavigationService.navigate('AddMoney', {
    deposit_amount: amount && Math.max(amount, MINIMUM_DEPOSIT),
    luckyCardOpen,
  });
}
