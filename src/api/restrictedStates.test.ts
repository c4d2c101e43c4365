import { useSignedIn, walk } from '../../test/creators';
import * as restrictedStates from './restrictedStates';

const { sandbox } = useSignedIn();

walk<typeof restrictedStates>(sandbox, {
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
