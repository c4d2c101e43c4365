import type { World } from '../sandbox/world';
import type { Phone } from './phone';

/** Signs in, starting from the first screen. */
export async function signIn(phone: Phone, { codes }: World, number: string): Promise<void> {
  await phone.pressUntilVisible('Enter mobile number', 'Start');
  await phone.type('Enter mobile number', number);
  await phone.press('I confirm that I am 18+ years old.');
  await phone.pressUntilVisible('Digit 1 of 4', 'NEXT');
  const code = codes.last(number)!;
  for (const at of [1, 2, 3, 4]) await phone.type(`Digit ${at} of 4`, code[at - 1]!);
  await phone.waitFor('My Matches');
}
