import { renderOnce, swipe } from '../../../test/touch';
import { Text } from 'react-native';

import { InputBox } from '../forms/InputBox';
import { ScreenModal } from '../overlays/ScreenModal';
import { Sheet } from '../overlays/Sheet';
import { SwipeDeck } from './SwipeDeck';

jest.mock('../overlays/ScreenToast', () => ({ ScreenToast: () => null }));
jest.mock('react-native-gesture-handler', () => ({
  GestureHandlerRootView: jest.requireActual<typeof import('react-native')>('react-native').View,
}));

const waitForAnimation = () => new Promise((resolve) => setTimeout(resolve, 300));
const down = [5, 20, 60, 200, 300].map((y) => [0, y] as const);

test('a sheet can be dragged by its header and text, but not by a field or a modal', async () => {
  const onClose = jest.fn();
  const closed = () => onClose.mock.calls.splice(0).length;
  renderOnce(
    <Sheet isOpen onClose={onClose} header={<Text>Head</Text>}>
      <Text>Inside</Text>
      <InputBox label="Field" />
      <Sheet isOpen onClose={() => {}} snapPoints={[300]}>
        <Text>In its window</Text>
      </Sheet>
    </Sheet>,
  );
  await waitForAnimation();
  const closedBy = (on: string) => {
    swipe(on, down);
    return closed();
  };
  expect(['Head', 'Inside', 'Field', 'In its window'].map(closedBy)).toEqual([1, 1, 0, 0]);
});

test('cards in a modal can be swiped', async () => {
  const onSwiped = jest.fn();
  renderOnce(
    <ScreenModal>
      <SwipeDeck
        cards={['One', 'Two', 'Three']}
        radius={0}
        onSwiped={onSwiped}
        renderCard={(card) => <Text>{card}</Text>}
      />
    </ScreenModal>,
  );
  await waitForAnimation();
  swipe(
    'One',
    [5, 20, 60, 200].map((x) => [x, 0]),
  );
  await waitForAnimation();
  expect(onSwiped).toHaveBeenCalledWith(0);
});
