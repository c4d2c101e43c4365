import type { UserReferrals } from '../../src/core/records/user';
import type { OrderVerification } from '../../src/core/records/wallet';
import { body, path, query, refuse, requireUser } from '../http';
import { currentTransactionOf, type Posting } from '../ledger';
import { textPdf } from '../matches/pdf';
import type { RouteGroup } from '../sandbox';
import { sendCode } from '../users/codes';
import type { User } from '../users/users';
import { branchOf } from './banks';
import { referralBonus } from './bonuses';
import { taxOf } from './tax';

/** Translates the filter of the transaction history into transaction types. */
function filterByType(type: string | undefined): ((posting: Posting) => boolean) | undefined {
  if (!type || type === 'All') return undefined;
  if (type === 'Glimmo') return ({ transaction_type }) => transaction_type.startsWith('PERQS');
  const wanted = type === 'TDS_Certificate' ? 'TDS_deduction' : type;
  return ({ transaction_type }) => transaction_type.startsWith(wanted);
}

const transferStates = { success: 'SUCCESS', pending: 'PENDING', failed: 'FAILED' } as const;

export const walletRoutes: RouteGroup = (app, sandbox) => {
  const wallet = '/user/wallet';
  const payments = '/user/payments';
  const withdrawal = '/user/withdrawal';

  app.get(`${wallet}/getwallet`, (request) => {
    const user = requireUser(request);
    const { ledger, payouts, settings } = sandbox.world;
    const pending = payouts.pending(user).length > 0 ? 'pending' : '';
    return {
      ...ledger.walletBalance(user.id),
      withdrawal_status: settings.payouts === 'error' ? 'error' : pending,
      account_number: payouts.listed(user).bank[0]?.account_number ?? '',
      ifsc: user.details.bank_details?.ifsc ?? '',
      deposit_service_stopped: settings.depositsStopped,
    };
  });

  app.get(`${wallet}/gettransaction`, (request) => {
    const fields = query(request);
    const filter = filterByType(fields.optionalText('transaction_type'));
    return sandbox.world.ledger.transactions(requireUser(request).id, fields.page(100), filter);
  });

  // Deposits
  app.post(`${wallet}/addwallet`, (request) => {
    const order = sandbox.world.deposits.create(
      requireUser(request),
      body(request).number('amount'),
    );
    return {
      body: { paymentLink: `${sandbox.world.url}/pages/checkout?session=${order.session}` },
    };
  });

  app.post(`${wallet}/add-money`, (request) => {
    const order = sandbox.world.deposits.create(
      requireUser(request),
      body(request).number('amount'),
    );
    return { body: { payment_session_id: order.session, order_id: order.id } };
  });

  app.post(`${wallet}/generate-cft`, (request) => {
    const order = sandbox.world.deposits.create(
      requireUser(request),
      body(request).number('amount'),
    );
    return { cftoken: order.session, orderId: order.id };
  });

  app.get(`${wallet}/verify`, (request): OrderVerification => {
    const { id } = requireUser(request);
    const order = sandbox.world.deposits.get(query(request).text('order_id'));
    if (order.userId !== id) return refuse(404, 'No such order', 'This payment is not yours.');
    return order.verification;
  });

  // Bonuses
  app.get(`${wallet}/surprise-bonus`, (request) => ({
    cards: sandbox.world.luckyCards.of(requireUser(request).id),
  }));

  app.post(`${wallet}/surprise-bonus`, (request) =>
    sandbox.world.luckyCards.open(requireUser(request).id, body(request).id('bonus_ref_id')),
  );

  app.get(`${wallet}/cashtree-bonus`, (request) => ({
    signup_bonus: requireUser(request).signUpBonus,
    referral_bonus: 0,
    cash_tree: [
      { bonus_offer: { offer_text: 'Add ₹200 or more and get a lucky card', min_amount: 200 } },
    ],
  }));

  app.post(`${wallet}/cashtree-bonus`, (request) => {
    requireUser(request);
    return refuse(404, 'Offer ended', 'This offer is no longer there.');
  });

  app.get(`${wallet}/getbonusstatus`, (request): UserReferrals => {
    const { id, details } = requireUser(request);
    const referred = sandbox.world.users.all().filter(({ referredBy }) => referredBy === id);
    return {
      total_referral_bonus_earned: referred.reduce((sum, user) => sum + user.earnedForReferrer, 0),
      is_blogger: details.is_active_blogger ?? false,
      total_users_referred: referred.length,
      referral_users: referred.map((user) => ({
        id: user.id,
        user_id: user.id,
        team_name: user.teamName,
        profile_photo_small: user.photo,
        level: user.level,
        total_referral_bonus: referralBonus.most,
        // The part that the user has not earned yet.
        signup_bonus: referralBonus.most - user.earnedForReferrer,
      })),
    };
  });

  app.get(`${withdrawal}/check-referral-amount-status`, (request) => {
    requireUser(request);
    return { referral_offer_active: sandbox.world.settings.referralOffer };
  });

  app.get('/files/production/tds/:name.pdf', (request, reply) => {
    const title = `Tax certificate ${path(request).text('name')}`;
    return reply.type('application/pdf').send(textPdf([title, 'This is a certificate for tests.']));
  });

  // Payout accounts
  const listAccounts = (user: User) => ({ data: sandbox.world.payouts.listed(user) });

  app.get(`${payments}/get-tds-info`, (request) => ({
    tdsInfo: taxOf(sandbox.world.ledger, requireUser(request).id),
  }));

  app.get(`${payments}/payment-methods`, (request) => {
    const user = requireUser(request);
    const { ledger, payouts } = sandbox.world;
    const pending = payouts.pending(user);
    const [first] = pending;
    return {
      payment_methods: payouts.listed(user),
      tds_info: taxOf(ledger, user.id),
      withdrawals_pending: pending.length >= 2,
      withdrawal_pending_count: pending.length,
      transaction_details: first ? currentTransactionOf(ledger, first) : {},
    };
  });

  app.post(`${payments}/add-bank`, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const account = fields.text('bankAccount');
    const ifsc = fields.text('ifsc');
    const name = fields.text('name');
    if (!branchOf(ifsc) || !/^\d{9,18}$/.test(account)) {
      return refuse(400, 'Add Bank account failed', 'Check the account number and the IFSC.');
    }
    const { payouts } = sandbox.world;
    payouts.link(user, 'bank', account, ifsc);
    user.details = {
      ...user.details,
      beneficiary_added: true,
      beneficiary_status: 'Hold',
      beneficiary_description: '',
      bank_details: { name, ifsc },
    };
    payouts.check(user);
    return listAccounts(user);
  });

  app.post(`${withdrawal}/verify-upi-vpa`, (request) => {
    const user = requireUser(request);
    const vpa = body(request).text('vpa');
    checkVpa(vpa);
    return { data: { name_at_bank: user.details.name ?? user.teamName, vpa } };
  });

  app.post(`${withdrawal}/request-otp-verification`, (request) => {
    sendCode(sandbox, requireUser(request).mobileNumber);
    return {};
  });

  app.post(`${payments}/add-vpa`, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const vpa = fields.text('vpa');
    const code = fields.text('otp');
    checkVpa(vpa);
    const { codes, payouts } = sandbox.world;
    const verdict = codes.check(user.mobileNumber, code);
    if (!verdict.isRight) {
      return refuse(401, 'OTP Verification Failed', 'This code is wrong.', {
        remaining_value_otp: verdict.attemptsLeft,
      });
    }
    payouts.link(user, 'upi', vpa);
    codes.useUp(user.mobileNumber);
    return listAccounts(user);
  });

  app.post(`${payments}/unlink-payment-method`, (request) => {
    const user = requireUser(request);
    sandbox.world.payouts.unlink(user, body(request).text('account_number'));
    return listAccounts(user);
  });

  app.post(`${withdrawal}/unlink-bank`, (request) => {
    const user = requireUser(request);
    sandbox.world.payouts.unlink(user);
    return { message: 'Your bank account has been unlinked.' };
  });

  // UPI ID for deposits
  app.get(`${wallet}/get-upi`, (request) => ({
    upi_vpa: sandbox.world.savedUpi.get(requireUser(request).id) ?? 'null',
  }));

  app.post(`${wallet}/update-upi`, (request) => {
    const user = requireUser(request);
    const vpa = body(request).text('upi_id');
    checkVpa(vpa);
    sandbox.world.savedUpi.set(user.id, vpa);
    return {};
  });

  app.get(`${wallet}/validate-upi-upa`, (request) => {
    requireUser(request);
    const vpa = query(request).text('upi_vpa');
    return { valid: isVpa(vpa), upi_vpa: vpa };
  });

  // Payouts
  app.post(`${payments}/initiate-withdrawal`, (request) => {
    const { mobileNumber } = requireUser(request);
    body(request).number('amount');
    sendCode(sandbox, mobileNumber);
    return { message: `We have sent a code to ${mobileNumber}.` };
  });

  /** The app sends an empty OTP. Any other must be correct. */
  app.post(`${payments}/verify-otp-and-withdraw`, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const amount = fields.number('amount');
    const code = fields.optionalText('otp');
    const { codes, payouts, ledger } = sandbox.world;
    if (code && !codes.check(user.mobileNumber, code).isRight) {
      return refuse(400, 'Withdraw failed', 'This code is wrong or too old.');
    }
    const posting = payouts.withdraw(user, fields.text('beneId'), amount);
    return {
      ...currentTransactionOf(ledger, posting),
      transfer_status: transferStates[posting.transaction_status],
      acknowledged: posting.transaction_status === 'success',
    };
  });

  app.post(`${withdrawal}/request-transfer`, (request) => {
    const user = requireUser(request);
    const amount = body(request).number('amount');
    const { payouts } = sandbox.world;
    const { upi, bank } = payouts.listed(user);
    const posting = payouts.withdraw(user, (upi[0] ?? bank[0])?.beneId, amount);
    return { transaction_id: posting.transactionId, message: 'Your money is on its way.' };
  });
};

const isVpa = (vpa: string): boolean => /^[\w.-]{3,}@[a-z]{3,}$/i.test(vpa);

function checkVpa(vpa: string): void {
  if (!isVpa(vpa)) refuse(400, 'Add UPI ID failed', 'Enter a valid UPI ID');
}
