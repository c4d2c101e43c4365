import { nonEmptyList, setUpSignedInUser, testCreators } from '../../test/creators';
import * as sharing from './sharing';

const serverDown: [string, string] = ['Something went wrong', 'Please try again later'];

const { sandbox } = setUpSignedInUser();

testCreators<typeof sharing>(sandbox, {
  postInfluencerMeme: [
    () => sharing.postInfluencerMeme('aGVsbG8='),
    {
      success: ['Uploaded successfully! 🥳', 'Your meme goes public once we have looked at it.'],
    },
    { failure: serverDown },
  ],
  getInfluencerLeaderBoard: [
    () => sharing.getInfluencerLeaderBoard(),
    { holds: { 'socialReducer.InfluencerLeaderBoard.leaderboardData': nonEmptyList } },
    {},
  ],
  getInfluncersPost: [
    () => sharing.getInfluncersPost(),
    { holds: { 'socialReducer.InfluncersPost.posts': nonEmptyList } },
    {},
  ],
  getInfluncersShareActions: [
    () => sharing.getInfluncersShareActions(),
    { holds: { 'socialReducer.InfluncersShareActions.share_actions': nonEmptyList } },
    {},
  ],
  copiedToaster: [
    () => sharing.copiedToaster('SUPER25'),
    { success: ['Copied! 🎫', 'Code: SUPER25'] },
  ],
});
