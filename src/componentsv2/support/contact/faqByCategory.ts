interface Entry {
  question: string;
  answer: string;
}

const entries = (...pairs: readonly (readonly [question: string, answer: string])[]): Entry[] =>
  pairs.map(([question, answer]) => ({ question, answer }));

/** What users ask most, by what it is about. */
export const faqByCategory: Partial<Record<string, readonly Entry[]>> = {
  wallet: entries(
    [
      'My bank has taken the money, but it is not in my wallet. Where is it?',
      'Banks sometimes confirm a payment late. It then reaches your wallet within an hour. A payment that your bank does not confirm goes back to your account within seven working days.',
    ],
    [
      'Where do I see my balance?',
      'Open the Wallet tab. It shows your whole balance, and below it every transaction.',
    ],
    [
      'What are the three accounts of my wallet?',
      'Deposits hold what you have added, winnings what you have won, and the bonus what we have given you. Deposits and winnings can be withdrawn. The bonus cannot: it pays a part of the fees of your leagues.',
    ],
    [
      'How can I pay?',
      'By UPI, credit and debit cards, net banking and the wallets that the payment page offers.',
    ],
    [
      'The way in which I want to pay is missing. Will it come?',
      'We add new ways to pay as soon as they are safe and quick. Until then please choose one of those on the payment page.',
    ],
    [
      'My payment has failed. Do I get my money back?',
      'Yes. Your bank returns it by itself, in most cases within five to seven working days.',
    ],
  ),
  withdrawal: entries(
    [
      'What do I need for a withdrawal?',
      'A verified e-mail address and PAN, and a bank account or UPI ID in your own name.',
    ],
    [
      'My withdrawal succeeded, but the money is not in my bank account. Where is it?',
      'Banks credit most withdrawals within a few minutes. In rare cases it takes up to three working days. If it takes longer, tell us and name the time of the withdrawal.',
    ],
    [
      'How do I withdraw my money?',
      'Open Others and press Money Withdrawal, enter the amount and choose where it shall go.',
    ],
    [
      'What is the least I can withdraw?',
      'The withdrawal page names the smallest amount when yours is below it.',
    ],
  ),
  referrals: entries(
    [
      'How do I refer a friend?',
      'Share your referral code, which is your team name. Your friend enters it while signing up.',
    ],
    [
      'How does the referral bonus work?',
      'You get a first part when your friend deposits for the first time, and the rest as cashback for each further deposit.',
    ],
    [
      'What is affiliate marketing?',
      'Whoever brings many players can earn without a limit. Write to us with a link to your channel or site.',
    ],
    [
      'Why did I get only a part of the bonus?',
      'The rest follows with the next deposits of your friend. Invite Friends shows how far each of them is.',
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
      'The match was cancelled. What about my entry fee?',
      'All fees of a cancelled match go back to where they came from: deposits, winnings and bonus.',
    ],
  ),
  scores: entries(
    [
      'Where do I find what brings points?',
      'Open Others. Under Rules & info there is a page with the points of each sport.',
    ],
    [
      'How long does it take until I see what I have won?',
      'Points change with the match. Winnings are paid when they have been checked, mostly within an hour after its end.',
    ],
    [
      'The points of my squad look wrong. What can I do?',
      'Points are checked once more after each match, and corrected before winnings are paid. If they still look wrong then, tell us the match and the player.',
    ],
  ),
  account: entries(
    [
      'I cannot upload my PAN card. What can I do?',
      'Take the picture in daylight, with all four corners in sight and without a flash. Name and number must be readable.',
    ],
    [
      'Can I change my team name?',
      'No. It is your referral code as well, and your friends know you by it.',
    ],
    [
      'How do I change my password?',
      'Sign out, choose Login With Password and then Forgot password. We send you a code.',
    ],
    [
      'Can I use the documents of somebody else?',
      'No. All documents and accounts must be in your own name. Otherwise your account is closed.',
    ],
    [
      'How do I change my bank account?',
      'Open Others and press Money Withdrawal, take your account off with the menu at the top right, and add the new one.',
    ],
    [
      'The mail to verify my address does not arrive. Where is it?',
      'Look into your spam folder first. If it is not there, check the address in your profile and ask for another mail.',
    ],
  ),
};
