import { some, useSignedIn, walk } from '../../test/creators';
import * as sharing from './sharing';

const storeDown: [string, string] = ['Something went wrong', 'Please try again later'];

const { sandbox } = useSignedIn();

walk<typeof sharing>(sandbox, {
  postInfluencerMeme: [
    () => sharing.postInfluencerMeme('aGVsbG8='),
    {
      success: ['Uploaded successfully! 🥳', 'Your meme goes public once we have looked at it.'],
    },
    { failure: storeDown },
  ],
  getInfluencerLeaderBoard: [
    () => sharing.getInfluencerLeaderBoard(),
    { holds: { 'socialReducer.InfluencerLeaderBoard.leaderboardData': some } },
    {},
  ],
  getInfluncersPost: [
    () => sharing.getInfluncersPost(),
    { holds: { 'socialReducer.InfluncersPost.posts': some } },
    {},
  ],
  getInfluncersShareActions: [
    () => sharing.getInfluncersShareActions(),
    { holds: { 'socialReducer.InfluncersShareActions.share_actions': some } },
    {},
  ],
  copiedToaster: [
    () => sharing.copiedToaster('SUPER25'),
    { success: ['Copied! 🎫', 'Code: SUPER25'] },
  ],
});
