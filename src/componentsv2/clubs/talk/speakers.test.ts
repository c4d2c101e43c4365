import { talkState } from '../../../api/clubTalk/talkState';
import { isSpeaking } from './speakers';

test.each([
  ['a volume above 10 counts as speaking', 11, 7, false, true],
  ['a volume of 10 does not count as speaking', 10, 7, false, false],
  ['the id 0 is the signed-in user', 11, 0, true, true],
  ['the id 0 is no other member', 11, 0, false, false],
])('%s', (_case, volume, uid, isViewer, expected) => {
  const talk = { ...talkState.get(), speakers: [{ uid, volume }] };
  expect(isSpeaking(talk, '7', isViewer)).toBe(expected);
});
