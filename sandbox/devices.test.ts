import { request } from '../test/requests';
import { setUpSandbox } from '../test/sandbox';
import { testUserNumber } from './users/people';

const sandbox = setUpSandbox({ seed: 'test' });

const post = async (url: string, payload: object = {}) =>
  (await request(sandbox, 'POST', url, payload)).body;

async function openEventStream(deviceId: string) {
  const { body } = await fetch(`${sandbox.world.url}/device/${deviceId}/events`);
  const reader = body!.pipeThrough(new TextDecoderStream()).getReader();
  await reader.read();
  return async () => {
    const { value = '' } = await reader.read();
    return JSON.parse(value.replace(/^data: /, '')) as object;
  };
}

test('a phone receives OTPs, push messages, links and its launch link', async () => {
  const readEvent = await openEventStream('phone-1');
  await post('/user/auth/check_mobile_exists', {
    mobile_number: testUserNumber,
    deviceId: 'phone-1',
  });
  // A late logout request must not stop SMS: they go to the SIM card.
  await request(sandbox, 'PUT', '/user/auth/fcm/remove-mobile-token', { token: 'phone-1' });
  await post('/user/auth/send-otp-new', { mobile_number: testUserNumber });
  const code = sandbox.world.codes.last(testUserNumber);
  expect(await readEvent()).toEqual({ type: 'sms', text: expect.stringMatching(`^${code} `) });

  await post('/user/auth/check_mobile_exists', {
    mobile_number: testUserNumber,
    deviceId: 'phone-1',
  });
  await post('/control/push', {
    mobile_number: testUserNumber,
    data: { match_id: 7, squads: [1] },
  });
  expect(await readEvent()).toEqual({ type: 'push', data: { match_id: '7', squads: '[1]' } });

  const { shortLink } = await post('/links', { link: 'zorvani://matches/7' });
  await fetch(shortLink!);
  expect(await readEvent()).toEqual({ type: 'link', url: 'zorvani://matches/7' });

  await post('/control/launch', { deviceId: 'phone-1', link: 'zorvani://wallet' });
  const launch = async () => (await fetch(`${sandbox.world.url}/device/phone-1/launch`)).json();
  expect([await launch(), await launch()]).toEqual([{ link: 'zorvani://wallet' }, {}]);
});

test('the caller-id sign-in accepts only the signed mobile number', async () => {
  await post('/control/settings', { callerId: { usable: true, mobileNumber: testUserNumber } });
  const proof = await post('/caller-id');
  const signIn = (body: object) => post('/user/auth/truecaller-signin', body);
  expect(await signIn(proof)).toMatchObject({
    mobile_number: testUserNumber,
    profile_created: true,
  });
  const payload = Buffer.from('{"phoneNumber":"9000000002"}').toString('base64url');
  expect(await signIn({ ...proof, payload })).not.toHaveProperty('accesstoken');
});

test('the identity page verifies the Aadhaar and ends at a callback URL', async () => {
  const { accesstoken } = sandbox.world.sessions.open(
    sandbox.world.users.withNumber('9000000002')!.id,
  );
  const headers = { 'x-access-token': accesstoken };
  const visit = await fetch(`${sandbox.world.url}/user/auth/request-idfy-verification`, {
    headers,
  });
  const { redirect_url: page } = (await visit.json()) as { redirect_url: string };
  expect(page).not.toContain('callback');
  const form = await (await fetch(page)).text();
  const [, token = ''] = /name="visit" value="([^"]+)"/.exec(form) ?? [];
  const end = await fetch(`${sandbox.world.url}/pages/digilocker`, {
    method: 'POST',
    body: new URLSearchParams({ visit: token, choice: 'allow' }),
  });
  expect(end.url).toContain('callback');
  const profile = await fetch(`${sandbox.world.url}/user/auth/profile`, { headers });
  expect(await profile.json()).toMatchObject({
    aadhar_status: 'Verified',
    state: 'MH',
    dob: '1994-08-12',
  });
});
