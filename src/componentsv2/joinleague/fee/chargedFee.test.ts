import { feesOf } from '../../../../sandbox/matches/fees';
import { pick, randomFrom, randomInt } from '../../../../sandbox/random';
import { createSandbox } from '../../../../sandbox/server';
import { entryFeeSplit } from '../../../core/leagues/entryFeeSplit';
import { getEntryPrice } from '../../leagues/leaguescomponent/card/getEntryPrice';
import { getJoinButtonAction } from './joinButton';

const payingUser = {
  userData: { dob: '1990-01-01', state: 'KA' },
  restrictedStates: { image: 0 as const, restricted_states: [] },
};

test('the server charges the price that league cards and join button show', () => {
  const { ledger } = createSandbox({ log: () => {} }).world;
  const random = randomFrom('whatever');
  const randomUpTo = (max: number) => randomInt(random, 0, max);

  for (let user = 1; user <= 5000; user++) {
    const balances = {
      bonus: randomUpTo(120),
      deposited: randomUpTo(15_000) / 100,
      winnings: randomUpTo(150),
    };
    ledger.post(user, balances, { transaction_type: 'Adjusted' });
    const wallet = ledger.walletBalance(user);
    const joined = { squads: randomUpTo(4), withBonus: randomUpTo(2) };
    const entering = randomInt(random, 1, 4);
    const record = {
      entry_fee: pick(random, [5, 7, 19, 25, 49, 50, 99]),
      winning_amount_splitup: {
        multipleEntryAllowed: true,
        nthFreeSquads: [randomUpTo(3), randomInt(random, 4, 6)],
        squadsWithBonus: randomUpTo(3),
      },
    };
    const league = {
      ...record,
      total_joined_squads: joined.squads,
      total_bonus_joined_squads: joined.withBonus,
      wallet_total_amount: wallet.total_amount,
      wallet_bonus_amount: wallet.bonus_amount,
      wallet_unutilized_amount: wallet.unutilized_amount,
      wallet_withdrawal_amount: wallet.withdrawal_amount,
    };
    const discount = pick(random, [0, 12.5, 15, 57, 100]);
    const nThSquad = [randomUpTo(6)];
    const code = { data: { discount_type: 'discount', discount, nThSquad } };

    const discountOfCode = { amount: (record.entry_fee * discount) / 100, squads: nThSquad };
    const nextFee = feesOf(record, 1, joined, discountOfCode).total;
    expect({ ...league, code, ...getEntryPrice(league, code) }).toMatchObject({
      price: nextFee ? `₹${nextFee}` : 'Free',
    });
    const { total, bonusLimit } = feesOf(record, entering, joined, discountOfCode);
    const charged = ledger.splitFee(user, total, bonusLimit);
    const split = entryFeeSplit(league, entering, code);
    expect({ ...league, entering, code, price: split.entryFeeAfterDiscount }).toMatchObject({
      price: total || 'FREE',
    });
    expect({
      ...league,
      entering,
      code,
      ...getJoinButtonAction(league, split, payingUser),
    }).toMatchObject({
      outcome: charged ? 'join' : 'deposit',
    });
    if (charged) {
      const { bonus = 0, deposited = 0, winnings = 0 } = charged;
      const shares = [split.bonus, split.unutilized, split.withdrawal];
      expect(shares).toEqual([bonus, deposited, winnings]);
    }
  }
});
