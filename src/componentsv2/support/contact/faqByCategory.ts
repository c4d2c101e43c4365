/**
 * Holds the support answers as static text, grouped by the category keys `wallet`, `withdrawal`,
 * `referrals`, `winnings`, `scores` and `account`. `entries` turns the question and answer pairs
 * into `Entry` objects once, when the module loads. A reader then looks up a category and gets its
 * entries in the order written here. Nothing is computed from settings or from the user, so
 * amounts, waiting times and button names in the answers have to be edited by hand when the app
 * changes. Some facts are given in more than one answer, so a change to one can call for a change
 * to another.
 */
interface Entry {
  question: string;
  answer: string;
}

/**
 * Lets the table below list bare pairs instead of repeating both field names. The question comes
 * first; as both are strings, a swapped pair still compiles and would show the answer as the
 * question. The order of the pairs is kept, duplicates are not removed, and a call without pairs
 * gives an empty list.
 */
const entries = (...pairs: readonly (readonly [question: string, answer: string])[]): Entry[] =>
  pairs.map(([question, response]) => ({ question, answer: response }));

/**
 * `Partial` makes the type of a lookup include `undefined`, so callers have to handle a category
 * without entries. Keys are plain strings: a misspelt one compiles and finds nothing. Some answers
 * have to agree: the bank's refund time appears twice under `wallet`, the payout time under
 * `winnings` and `scores`, the team name as referral code under `referrals` and `account`, and the
 * way to Money Withdrawal under `withdrawal` and `account`. The ₹2000 limit for referrals is also
 * written into HowItWorks and ReferralOfferPanel.
 */
export const faqByCategory: Partial<Record<string, readonly Entry[]>> = {
  wallet: entries(
    [
      'Money was debited from my bank, but it is not in my wallet. What should I do?',
      "Please wait for an hour, and don't pay again. Some banks confirm late, and the money is then added to your wallet. If your bank does not confirm, it refunds you within 7 working days.",
    ],
    [
      'Where do I see my balance?',
      'Open the Wallet tab. It shows your whole balance, and below it every transaction.',
    ],
    [
      'What are the three accounts of my wallet?',
      'Deposits (also called Unutilized) is the money you added. Winnings is the money you won. You can withdraw both. Bonus is what we gave you: you can use it for entry fees, but you cannot withdraw it.',
    ],
    [
      'How can I pay?',
      'By UPI, credit and debit cards, net banking and the wallets shown on the payment page.',
    ],
    [
      'My payment method is not listed. Will you add it?',
      'We keep adding new ones. For now, please use one shown on the payment page.',
    ],
    [
      'My payment has failed. Do I get my money back?',
      "Yes. If money was debited, your bank refunds it, mostly within 5 to 7 working days. You don't need to do anything.",
    ],
  ),
  withdrawal: entries(
    [
      'What do I need for a withdrawal?',
      'A verified email ID and PAN, and a bank account or UPI ID in your own name.',
    ],
    [
      'My withdrawal succeeded, but the money is not in my bank account. Where is it?',
      'Most withdrawals reach your bank in a few minutes, some take up to 48 hours. If yours takes longer, send us its transaction ID.',
    ],
    [
      'How do I withdraw my money?',
      'Open Others and tap Money Withdrawal. Enter the amount, choose your bank account or UPI ID, and tap WITHDRAW.',
    ],
    [
      'What is the minimum withdrawal?',
      'Money Withdrawal shows the minimum when your amount is too low.',
    ],
  ),
  referrals: entries(
    [
      'How do I refer a friend?',
      'Share your referral code, which is your team name. Your friend enters it while signing up.',
    ],
    [
      'How does the referral bonus work?',
      "You get one part on your friend's first deposit. The rest comes as cashback each time your friend deposits again.",
    ],
    [
      'What is affiliate marketing?',
      'If you bring many players, there is no limit on what you can earn. Send us the link to your channel or website.',
    ],
    [
      'Why did I get only a part of the bonus?',
      'The rest comes when your friend deposits again. Open Invite Friends to see how much you earned from each friend.',
    ],
    [
      'How much can I earn by referring friends?',
      'Up to ₹2000 in all. There is no limit for affiliates.',
    ],
  ),
  winnings: entries(
    [
      'When do I get my winnings?',
      'As soon as the points of a match are final, mostly within an hour after its end.',
    ],
    [
      'The match was cancelled. Will I get my entry fee back?',
      'Yes. The full fee goes back to your wallet, to the balance it was paid from: Deposits, Winnings or Bonus.',
    ],
  ),
  scores: entries(
    [
      'How do players get points?',
      'Open Others. Under Rules & info, tap the points system of your sport.',
    ],
    [
      'When will I see my winnings?',
      'Mostly within an hour after the match ends. We check the points first, then add your winnings.',
    ],
    [
      'The points of my squad look wrong. What can I do?',
      'We check all points again after the match, before we pay winnings. If they are still wrong, tell us the match and the player.',
    ],
  ),
  account: entries(
    [
      'I cannot upload my PAN card. What can I do?',
      'Take the photo in daylight, without flash. All four corners, the name and the number must be clear.',
    ],
    [
      'Can I change my team name?',
      'No. It is your referral code as well, and your friends know you by it.',
    ],
    [
      'How do I change my password?',
      "Open your profile, tap the edit icon and go to Change Password. Forgot it? Log out, choose Login With Password and tap Forgot Password. We'll send you an OTP.",
    ],
    [
      "Can I use someone else's documents?",
      'No. Your documents, bank account and UPI ID must be in your own name. Otherwise your Zorvani account is closed.',
    ],
    [
      'How do I change my bank account?',
      'Open Others and tap Money Withdrawal. Tap the menu at the top right, unlink your account and add the new one. You can unlink an account 14 days after it is verified.',
    ],
    [
      'I did not get the verification email. What should I do?',
      'Check your spam folder. If it is not there, check that the email ID in your profile is correct, and send it again.',
    ],
  ),
};
