import { talkState } from '../../../api/clubTalk/talkState';
import { isSpeaking } from './speakers';

test.each([
  ['just loud enough', 11, 7, false, true],
  ['too quiet', 10, 7, false, false],
  ['the user himself', 11, 0, true, true],
  ['somebody else than the user', 11, 0, false, false],
])('%s', (_who, volume, uid, isViewer, expected) => {
  const talk = { ...talkState.get(), speakers: [{ uid, volume }] };
  expect(isSpeaking(talk, '7', isViewer)).toBe(expected);
});
