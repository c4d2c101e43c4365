import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactElement, useEffect, useState } from 'react';
import { View } from 'react-native';

import { store } from '../core/store';
import { type Navigation, NavigationContext } from '../shell/NavigationService';
import { Button } from './Button';
import { Checkbox } from './forms/Checkbox';
import { eventHandlers, WaitingTaps } from './hooks/useAfterRender';
import { AlertModal } from './overlays/AlertModal';
import { Sheet } from './overlays/Sheet';

type Props = React.ComponentProps<typeof Button>;

const onPress = jest.fn();
const toast = () => store.getState().commonReducer;

function show(props: Props) {
  render(<Button primary label="Next" onPress={onPress} {...props} />);
  return screen.getByRole('button', { name: 'Next' });
}

beforeEach(() => {
  jest.useFakeTimers();
  onPress.mockClear();
});

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test('a throttled button acts immediately and ignores taps for 1.2 seconds', () => {
  const button = show({ enablethrottle: true });
  fireEvent.press(button);
  advance(300);
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  advance(900);
  expect(onPress).toHaveBeenCalledTimes(1);
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(onPress).toHaveBeenLastCalledWith();
});

test('other buttons act on every tap, even while loading', () => {
  const button = show({ loading: true });
  expect(screen.getByTestId('lottie')).toBeOnTheScreen();
  fireEvent.press(button);
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('a button keeps its label for screen readers while loading', () => {
  expect(show({ loading: true })).toHaveProp('accessibilityLabel', 'Next');
  screen.rerender(<Button primary label="Next" loading={false} />);
  expect(screen.getByRole('button')).toHaveProp('accessibilityLabel', 'Next');
});

test('a disabled button shows a toast only with disabledWithFeedBack', () => {
  const texts = { disabledToastTitle: 'Invalid Request', disabledToastBody: 'Enter your name' };
  const withoutFeedback = show({ disabled: true, ...texts });
  expect(withoutFeedback).toHaveStyle({ opacity: 0.4 });
  fireEvent.press(withoutFeedback);
  expect(toast().showErrorMessage).toBe(false);
  screen.unmount();

  const withFeedback = show({ disabled: true, disabledWithFeedBack: true, ...texts });
  expect(withFeedback).toHaveStyle({ opacity: 0.4 });
  fireEvent.press(withFeedback);
  expect(toast()).toMatchObject({
    showErrorMessage: true,
    errorMessage: { title: 'Invalid Request', description: 'Enter your name' },
  });
  expect(toast().errorMessage.isSuccess).toBeFalsy();
  expect(onPress).not.toHaveBeenCalled();
});

test('a throttled button that was just enabled needs no second tap', () => {
  const props = { enablethrottle: true, disabledWithFeedBack: true };
  fireEvent.press(show({ ...props, disabled: true }));
  screen.rerender(<Button primary label="Next" onPress={onPress} {...props} />);
  advance(300);
  fireEvent.press(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test.each<[string, Props, object]>([
  [
    'a small tertiary button keeps its height',
    { primary: false, tertiary: true, sm: true },
    { height: 50 },
  ],
  [
    'a rounded button is a circle',
    { primary: false, rounded: true, width: 38, height: 38 },
    { borderRadius: 19 },
  ],
  [
    'a disabled secondary button is dimmed, whatever its style says',
    { primary: false, secondary: true, disabled: true, style: { opacity: 1 } },
    { opacity: 0.4 },
  ],
  [
    'the button of a chat card is not dimmed further when disabled',
    { chat: true, disabled: true },
    { opacity: 0.8 },
  ],
])('%s', (_, props, style) => {
  expect(show(props)).toHaveStyle(style);
});

/** Taps several buttons before the next render, as a busy phone does. */
async function tapTogether(page: ReactElement, ...labels: string[]) {
  render(
    <View>
      <WaitingTaps />
      {page}
    </View>,
  );
  await act(async () => {
    for (const label of labels) {
      fireEvent.press(screen.getByText(label));
      eventHandlers.onTouchEndCapture();
    }
  });
}

test('taps run in their order, and each uses what the one before has changed', async () => {
  function Form() {
    const [amount, setAmount] = useState(5);
    const change = (by: number) => () => {
      onPress(amount);
      setAmount(amount + by);
    };
    return (
      <View>
        <Button primary label="Less" onPress={change(-1)} />
        <Button primary label="More" onPress={change(10)} />
      </View>
    );
  }
  await tapTogether(<Form />, 'More', 'More', 'More', 'Less', 'Less');
  expect(onPress.mock.calls.flat()).toEqual([5, 15, 25, 35, 34]);
});

test('a tap that follows before the last waiting one is rendered waits, too', async () => {
  function Form() {
    const [amount, setAmount] = useState(5);
    const add = () => {
      onPress(amount);
      setAmount(amount + 10);
    };
    useEffect(() => {
      // The second tap has just run, and React renders it later.
      if (amount === 15) fireEvent.press(screen.getByText('More'));
    }, [amount]);
    return <Button primary label="More" onPress={add} />;
  }
  await tapTogether(<Form />, 'More', 'More');
  // Waits for the third tap.
  await act(async () => {});
  expect(onPress.mock.calls.flat()).toEqual([5, 15, 25]);
});

test('a button does nothing once another screen has opened', () => {
  const covered = { isFocused: () => false } as Navigation;
  render(
    <NavigationContext value={covered}>
      <Button primary label="Next" onPress={onPress} />
    </NavigationContext>,
  );
  fireEvent.press(screen.getByText('Next'));
  expect(onPress).not.toHaveBeenCalled();
});

test('a tap uses the checkbox as it was then', async () => {
  function Form() {
    const [isTicked, setTicked] = useState(true);
    return (
      <View>
        <Checkbox label="I agree" active={isTicked} onChange={setTicked} />
        <Button primary label="Next" onPress={() => onPress(isTicked)} />
      </View>
    );
  }
  await tapTogether(<Form />, 'Next', 'Next', 'I agree');
  expect(onPress.mock.calls).toEqual([[true], [true]]);
});

test('a sheet that closes ignores further taps', async () => {
  function Page() {
    const [isOpen, setOpen] = useState(true);
    const close = () => {
      setOpen(false);
      onPress();
    };
    return (
      <Sheet isOpen={isOpen} onClose={close}>
        <Button primary label="Buy" onPress={close} />
      </Sheet>
    );
  }
  await tapTogether(<Page />, 'Buy', 'Buy');
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a dialog accepts one answer', async () => {
  const texts = { cancelText: 'No', confirmText: 'Yes' };
  await tapTogether(
    <AlertModal {...texts} cancelAction={() => {}} confirmAction={onPress} />,
    'No',
    'Yes',
  );
  expect(onPress).not.toHaveBeenCalled();
});
