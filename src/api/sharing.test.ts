import { nonEmptyList, setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import * as sharing from './sharing';

const serverDown: [string, string] = ['Something went wrong', 'Please try again later'];

const { sandbox } = setUpSignedInUser();

testActionCreators<typeof sharing>(sandbox, {
  postInfluencerMeme: [
    () => sharing.postInfluencerMeme('aGVsbG8='),
    {
      success: ['Uploaded successfully! 🥳', 'Your meme goes public once we have looked at it.'],
    },
    { failure: serverDown },
  ],
  getInfluencerLeaderBoard: [
    () => sharing.getInfluencerLeaderBoard(),
    { state: { 'socialReducer.InfluencerLeaderBoard.leaderboardData': nonEmptyList } },
    {},
  ],
  getInfluncersPost: [
    () => sharing.getInfluncersPost(),
    { state: { 'socialReducer.InfluncersPost.posts': nonEmptyList } },
    {},
  ],
  getInfluncersShareActions: [
    () => sharing.getInfluncersShareActions(),
    { state: { 'socialReducer.InfluncersShareActions.share_actions': nonEmptyList } },
    {},
  ],
  copiedToaster: [
    () => sharing.copiedToaster('SUPER25'),
    { success: ['Copied! 🎫', 'Code: SUPER25'] },
  ],
});
