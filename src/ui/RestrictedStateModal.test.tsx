import { fireEvent, render, screen } from '@testing-library/react-native';

import * as config from '../core/config';
import { RestrictedStateModal } from './RestrictedStateModal';

test.each([
  ['a barred user', { showIllegalModal: true }, false, 'onPress', true],
  ['a barred user in the store’s build', { showIllegalModal: true }, true, 'onPress', false],
  [
    'somebody in a barred place',
    { showIllegalModal: true, hideChangeOption: true },
    false,
    'onPress',
    false,
  ],
  [
    'a visitor of a barred state',
    { showIllegalModal: true, isVisitor: true },
    false,
    'onPress',
    false,
  ],
  ['a barred choice', {}, false, 'confirmAction', false],
])('%s', (_, props, isPlaystoreBuild, called, mayChange) => {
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
  expect(calls).toEqual(mayChange ? [called, 'onStateChange'] : [called]);
});
