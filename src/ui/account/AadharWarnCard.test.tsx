import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import * as t from '../../core/actionTypes';
import * as config from '../../core/config';
import { rootReducer } from '../../core/store/rootReducer';
import { NavigationService } from '../../shell/NavigationService';
import { AadharWarnCard } from './AadharWarnCard';

const setStoreBuild = (isStore: boolean) =>
  jest.replaceProperty(config, 'isPlaystoreBuild', isStore);

beforeEach(() => {
  jest.useFakeTimers();
  setStoreBuild(true);
});

function card(userData: object, props?: React.ComponentProps<typeof AadharWarnCard>) {
  const store = createStore(rootReducer);
  const response = { restricted_states: ['Assam', 'AS'] };
  store.dispatch({ type: t.GET_RESTRICTED_STATES, response });
  store.dispatch({ type: t.LOGIN, userData });
  const element = (shakeAnimation: 0 | 1) => (
    <Provider store={store}>
      <AadharWarnCard {...props} shakeAnimation={shakeAnimation} />
    </Provider>
  );
  render(element(0));
  return { store, shake: (value: 0 | 1) => screen.rerender(element(value)) };
}

const text = 'Verify your Aadhaar';

test.each([
  [{}, true],
  [{ aadhar_status: 'Rejected', state: 'Kerala' }, true],
  [{ aadhar_status: 'Verified', state: 'Assam' }, false],
  [{ aadhar_status: 'Verified', state: 'Kerala' }, false],
])('a user with %j is asked for the Aadhaar check: %s', (userData, isAsked) => {
  card(userData);
  expect(screen.queryByText(text) !== null).toBe(isAsked);
});

test('a user from a restricted state is told so instead of being asked for the check', () => {
  const navigate = jest.spyOn(NavigationService, 'navigate');
  card({ aadhar_status: 'Verified', state: 'Assam' });
  fireEvent.press(screen.getByText('You are from a restricted state'));
  expect(navigate).toHaveBeenCalledWith('KycAadhaar');
});

test('a user whose Aadhaar was refused for good is not asked again', () => {
  const comments = { isOlderThan18: true, userAlreadyExistsWithTheAadhar: true };
  card({ aadhar_status: 'Hold', aadhar_comments: JSON.stringify(comments) });
  screen.getByText(/linked with another Zorvani account/);
  expect(screen.queryByText(text)).toBeNull();
});

test('the card disappears when the profile shows that the user is verified', () => {
  const { store } = card({});
  const userData = { aadhar_status: 'Verified', state: 'Kerala' };
  act(() => void store.dispatch({ type: t.GET_PROFILE, userData }));
  expect(screen.queryByText(text)).toBeNull();
});

test('the card opens the check, and is hidden during the tour and in other builds', () => {
  const navigate = jest.spyOn(NavigationService, 'navigate');
  const { store } = card({});
  fireEvent.press(screen.getByText(text));
  expect(navigate).toHaveBeenCalledWith('KycAadhaar');

  act(() => {
    store.dispatch({ type: t.TOOLTIP_COACHMARKS_STATUS, tooltipCoachMarkStatus: true });
  });
  expect(screen.queryByText(text)).toBeNull();
  screen.unmount();

  setStoreBuild(false);
  card({});
  expect(screen.queryByText(text)).toBeNull();
});

test('each shake resets its flag, even if the card closes first', () => {
  const updateAadhaarShakeAnimation = jest.fn();
  const { shake } = card({}, { actions: { updateAadhaarShakeAnimation } });
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  pass(500);
  expect(updateAadhaarShakeAnimation).not.toHaveBeenCalled();

  shake(1);
  pass(200);
  expect(updateAadhaarShakeAnimation.mock.calls).toEqual([[0]]);
  shake(0);
  shake(1);
  screen.unmount();
  pass(200);
  expect(updateAadhaarShakeAnimation.mock.calls).toEqual([[0], [0]]);
});
