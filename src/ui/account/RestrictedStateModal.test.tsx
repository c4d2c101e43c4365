import { fireEvent, render, screen } from '@testing-library/react-native';

import * as config from '../../core/config';
import { RestrictedStateModal } from './RestrictedStateModal';

test.each([
  ['a user from a restricted state', { showIllegalModal: true }, false, 'onPress', true],
  [
    'a user from a restricted state in the Play Store build',
    { showIllegalModal: true },
    true,
    'onPress',
    false,
  ],
  [
    'a user in a restricted location',
    { showIllegalModal: true, hideChangeOption: true },
    false,
    'onPress',
    false,
  ],
  [
    'a visitor of a restricted state',
    { showIllegalModal: true, isVisitor: true },
    false,
    'onPress',
    false,
  ],
  ['a restricted state that was just selected', {}, false, 'confirmAction', false],
])(
  'the modal for %s calls the handlers of its buttons',
  (_, props, isPlaystoreBuild, called, canChange) => {
    jest.replaceProperty(config, 'isPlaystoreBuild', isPlaystoreBuild);
    const calls: string[] = [];
    render(
      <RestrictedStateModal
        {...props}
        restrictedStates={['Assam']}
        buttonLabel="Okay"
        onPress={() => calls.push('onPress')}
        confirmAction={() => calls.push('confirmAction')}
        onStateChange={() => calls.push('onStateChange')}
      />,
    );
    fireEvent.press(screen.getByRole('button', { name: 'Okay' }));
    const change = screen.queryByRole('button', { name: 'Change state' });
    if (change) fireEvent.press(change);
    expect(calls).toEqual(canChange ? [called, 'onStateChange'] : [called]);
  },
);
