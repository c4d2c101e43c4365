import { actions } from '../../../api';

/** The user's matches, and the balance that their prizes and refunds have changed. */
export const loadOwnMatches = () => Promise.all([actions.getLiveMatches(), actions.getWallet()]);
