import { firstNames, surnames } from './matches/names';
import { pick, randomInt, shuffled } from './random';
import type { World } from './world';

/** Phone numbers as users save them. */
const numberFormats = [
  (number: string) => number,
  (number: string) => `+91${number}`,
  (number: string) => `+91 ${number.slice(0, 5)} ${number.slice(5)}`,
  (number: string) => `0${number}`,
  (number: string) => `${number.slice(0, 5)}-${number.slice(5)}`,
];

const userCount = 24;
const otherCount = 96;

/** The contacts of every phone: some with an account, more without, and a few odd entries. */
export function addressBook(world: World) {
  const random = world.random('address book');
  const numbers = shuffled(random, [
    ...Array.from({ length: userCount }, (_, index) => String(9_100_000_000 + index * 7)),
    ...Array.from({ length: otherCount }, () =>
      String(randomInt(random, 7_000_000_000, 8_999_999_999)),
    ),
  ]);
  const people = numbers.map((number) => ({
    name: `${pick(random, firstNames.india)} ${pick(random, surnames.india)}`,
    phoneNumbers: [pick(random, numberFormats)(number)],
  }));
  return [
    ...people.sort((a, b) => a.name.localeCompare(b.name)),
    { name: 'Airport taxi', phoneNumbers: ['1800 123 45'] },
    { name: 'Aunt in London', phoneNumbers: ['+44 20 7946 0000'] },
    { name: 'Has moved', phoneNumbers: [] },
    { name: null, phoneNumbers: ['78000 00001'] },
  ];
}
