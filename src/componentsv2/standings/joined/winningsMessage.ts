/** Stands for a new line in the texts that the server sends. */
const newLine = "${'\n'}";

interface Winnings {
  referralCode?: string;
  /** In rupees, to the paisa. */
  amount: number;
  matchName?: string;
}

/** What friends are told about a win, from the server's text with its placeholders. */
export const winningsMessage = (
  text: string,
  { referralCode = '', amount, matchName = '' }: Winnings,
): string =>
  text
    .replace(newLine, '\n')
    .replace('{{referral_code}}', () => referralCode)
    .replace('{{winning_amount}}', () => String(amount))
    .replace('{{match_name}}', () => matchName)
    .replace(newLine, '\n');
