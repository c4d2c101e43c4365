import { setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import * as restrictedStates from './restrictedStates';

const { sandbox } = setUpSignedInUser();

testActionCreators<typeof restrictedStates>(sandbox, {
  getRestrictedStates: [
    () => restrictedStates.getRestrictedStates(),
    {
      state: {
        'userReducer.restrictedStates.restricted_states': expect.arrayContaining(['TELANGANA']),
      },
    },
    {},
  ],
});
