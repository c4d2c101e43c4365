import { setUpSignedInUser, testCreators } from '../../test/creators';
import * as restrictedStates from './restrictedStates';

const { sandbox } = setUpSignedInUser();

testCreators<typeof restrictedStates>(sandbox, {
  getRestrictedStates: [
    () => restrictedStates.getRestrictedStates(),
    {
      holds: {
        'userReducer.restrictedStates.restricted_states': expect.arrayContaining(['TELANGANA']),
      },
    },
    {},
  ],
});
