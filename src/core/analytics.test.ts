import { analytics } from '../../test/platform/analytics';
import { callAllEvents, setEventSender } from './analytics';
import { appVersion } from './config';

test('only the event service gets personal data', () => {
  jest.useFakeTimers();
  const sendEvent = jest.fn();
  setEventSender(sendEvent);
  const personal = {
    mobile: '9000000001',
    mobileNumber: '9000000001',
    MobileNumber: '9000000001',
    email: 'asha@mail.example',
    name: 'Asha Rao',
    teamName: 'Asha11',
    teamname: 'Asha11',
    referralCode: 'Asha11',
    referral: 'Asha11',
    dob: '1994-05-06',
    coordinates: { latitude: 12.97, longitude: 77.59 },
    upiId: '9000000001@bank',
    reason: '+91 90000 00001 is already registered',
  };
  const other = { state: 'KA', screenName: 'Withdraw', app_version: appVersion };
  callAllEvents('dashboard', 7, { ...personal, ...other });
  jest.runAllTimers();
  expect(analytics.logEvent).toHaveBeenCalledWith('dashboard', other);
  const payload = { ...personal, ...other };
  expect(sendEvent).toHaveBeenCalledWith({ event_id: 116, user_id: 7, payload });
});
