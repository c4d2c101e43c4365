import { shuffled } from '../../../core/lists';
import { getMemeToShare } from './getMemeToShare';
import { personalizeMessages } from './memeDeck';

test.each([
  [
    '{{team_name}} & {{team_name}}: https://a.example/b',
    undefined,
    'A$$ha & A$$ha: https://a.example/b',
  ],
  [
    'Play with {{team_name}} https://a.example/b now',
    'https://l.example/1',
    'Play with A$$ha https://l.example/1',
  ],
  ['Play!', 'https://l.example/1', 'https://l.example/1'],
])('%j gets the user’s name and link', (message, link, written) => {
  expect(personalizeMessages([{ id: 1, message }], 'A$$ha', link)).toEqual([
    { id: 1, message: written },
  ]);
});

test('shuffling keeps all cards', () => {
  const draws = [0.1, 0.9, 0.4];
  expect(shuffled(['a', 'b', 'c', 'd'], () => draws.shift()!)).toEqual(['b', 'd', 'c', 'a']);
});

test.each([
  ['Come and play https://www.example/s3/AshaXI', 'Come and play', 'AshaXI'],
  ['Hi\nfoo HTTP://x.example/y/ bar', 'foo', ''],
  ['https://x.example/y', 'https://x.example/y', 'y'],
  ['No link here', 'No link here', ''],
])('%j is split into its text "%s" and the referral code "%s"', (message, text, referral) => {
  const meme = getMemeToShare({ id: 7, url: 'https://files.example/a/meme 1.jpg', message });
  expect(meme).toMatchObject({ text, fileName: 'memes_meme 1.jpg', format: 'jpg' });
  expect(meme.link).toMatch(new RegExp(`/refer\\?p_id=7&ref=${referral}&pl=s3$`));
});
