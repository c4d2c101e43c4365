import { fillShareText } from './fillShareText';

const line = "${'\n'}";

test('placeholders in a share text are replaced, each only where it occurs first', () => {
  const text = `I won ₹{{winning_amount}} on {{match_name}}!${line}My code: {{referral_code}}${line}Bye {{match_name}}`;
  const message = fillShareText(text, {
    referral_code: "Asha$&'XI",
    winning_amount: '150.5',
    match_name: 'KNC vs SNS',
  });
  expect(message).toBe("I won ₹150.5 on KNC vs SNS!\nMy code: Asha$&'XI\nBye {{match_name}}");
});
