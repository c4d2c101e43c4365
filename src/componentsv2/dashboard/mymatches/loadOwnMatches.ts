import { actions } from '../../../api';

/** Also loads the wallet, since prizes and refunds change the balance. */
export const loadOwnMatches = () => Promise.all([actions.getLiveMatches(), actions.getWallet()]);
