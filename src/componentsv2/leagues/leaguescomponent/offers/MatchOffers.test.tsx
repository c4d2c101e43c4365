import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../../../test/openScreen';
import { actions, type Actions } from '../../../../api';
import { post } from '../../../../api/http/request';
import * as t from '../../../../core/actionTypes';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import { store } from '../../../../core/store';
import { storage } from '../../../../platform/storage';

jest.mock('../lobby/useUnreadChats', () => ({ useUnreadChats: () => ({}) }));
jest.mock('../../../../api/hostedFiles/versionFile');
jest.mock('../../../../api/http/request', () => ({
  ...jest.requireActual<object>('../../../../api/http/request'),
  post: jest.fn(async () => ({})),
}));

const offers = {
  unique_nthFreeSquads_offers: { '2+1': 3 },
  bonus_offers_allowed: true,
  total_offers_worth: 1177,
};
const league = {
  id: 4,
  match_id: 7,
  league_type: 'pyramid',
  entry_fee: 49,
  winning_amount: 500,
  max_limit: 9,
  winning_amount_splitup: {},
};
const createCode = (id: number, league_id: number, match_id = 7): PromoCodeEntry => ({
  id,
  promo_code: `CODE${id}`,
  data: { match_id, league_id, discount_type: 'free', nThSquad: [1], promoTitle: `Code ${id}` },
});

const applyPromoCode = jest.fn<Promise<void>, Parameters<Actions['applyPromoCode']>>(
  async (_body, onApplied) => onApplied?.(),
);

async function open(response: object, codes: PromoCodeEntry[] = []) {
  const replies: Partial<Actions> = {
    applyPromoCode,
    leagueOffer: async (_matchId, onOffer) => {
      onOffer(response);
      return true;
    },
    setLikeDislike: actions.setLikeDislike,
    showLeagueCardOfferTooltip: actions.showLeagueCardOfferTooltip,
  };
  await openScreen('Leagues', {
    params: { matchId: 7, sport_id: 1, matchStatus: 'upcoming', activeTab: 'leagues' },
    user: { id: 5, dob: '1990-01-01', state: 'KA' },
    store: {
      userReducer: { coachMarkSteps: 1 },
      leaguesReducer: {
        promocodeForLeague: codes,
        squadsByMatchId: { 7: { squads: [{ id: 1 }] } },
      },
    },
    actions: replies,
  });
  await act(async () => {
    const match = { id: 7, match_status: 'upcoming' } as const;
    const leaguesData = { leagues: [league], league_types: ['pyramid'], match };
    store.dispatch({ type: t.LEAGUES_BY_MATCH_ID, matchId: 7, leaguesData });
  });
}
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getAllByRole('button', { name })[0]!));

beforeEach(async () => {
  await storage.remove(['leagueOffers']);
});

test('the offers open for new users, and then appear as tooltips on the cards', async () => {
  await open(offers);
  screen.getByText('CONGRATS!');
  screen.getByText('GET 3 FREE entry on joining with 2 squad');
  await press(/okay i'll use/i);
  expect(store.getState().leaguesReducer.showLeagueCardOfferTooltip).toBe(true);
});

test.each([
  ['without offers', { total_offers_worth: 20 }],
  ['with offers that are worth nothing', { ...offers, total_offers_worth: 0 }],
  ['after a refusal', { ...offers, message: 'Not now' }],
])('the offers do not open %s', async (_case, response) => {
  await open(response);
  expect(screen.queryByText('CONGRATS!')).toBeNull();
});

test("the offers sheet lists the user's codes, which can be rated and used", async () => {
  await storage.set('leagueOffers', '[7]');
  await open(offers, [createCode(1, 4), createCode(2, 99), createCode(3, 4, 8)]);
  await press(/^Offers, 2/);
  screen.getByText('Code 1');
  screen.getByText('🤑 Save ₹49 🎁');
  screen.getByText('Offer Expired');
  expect(screen.queryByText('Code 3')).toBeNull();

  await press('Dislike');
  expect(store.getState().leaguesReducer.promocodeForLeague[0]?.user_feedback).toBe('DISLIKE');
  expect(post).toHaveBeenCalledWith(expect.stringMatching(/offer-feedback$/), {
    promocode_id: 1,
    user_feedback: 'DISLIKE',
  });
  await press('Join now');
  expect(applyPromoCode.mock.calls[0]?.[0]).toMatchObject({ promo_code: 'CODE1', league_id: 4 });
  expect(currentRoute()).toMatchObject({ name: 'JoinLeague', params: { league_id: 4 } });
});
