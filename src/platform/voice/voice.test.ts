import { clubRoomId } from '../../../sandbox/social/clubs';
import { testUserNumber } from '../../../sandbox/users/people';
import { setUpSandbox } from '../../../test/sandbox';
import { waitUntil } from '../../../test/waitUntil';
import { voice } from './index.web';

jest.mock('../sandbox', () => ({ sandboxUrl: process.env.EXPO_PUBLIC_SANDBOX_URL }));

const sandbox = setUpSandbox();

test('the engine emits who is in the channel, speaks or is muted, and errors', async () => {
  const { world } = sandbox;
  const asha = world.users.withNumber(testUserNumber)!;
  const club = world.social.clubs.of(asha)!;
  const [, ravi, meera] = club.members as [unknown, typeof asha, typeof asha];
  club.voiceRoom = {
    by: ravi,
    users: new Set([asha, ravi, meera]),
    muted: new Set([meera]),
    speaking: [ravi],
  };
  world.social.voiceConnections.connect(asha, clubRoomId(club));
  const engine = await voice.create('');
  await engine.enableAudioVolumeIndication(5, 5, true);
  const events: unknown[][] = [];
  engine.addListener('JoinChannelSuccess', (...values) => events.push(['in', ...values]));
  engine.addListener('UserJoined', (uid) => events.push(['joined', uid]));
  engine.addListener('UserOffline', (uid) => events.push(['left', uid]));
  engine.addListener('Error', (...values) => events.push(['error', ...values]));
  engine.addListener('AudioSubscribeStateChanged', (_channel, uid, _before, now) =>
    events.push(['sound', uid, now]),
  );
  let speakers: readonly { uid: number; volume: number }[] = [];
  engine.addListener('AudioVolumeIndication', (now) => (speakers = now));

  const token = world.tokenSigner.sign({ channel: clubRoomId(club), userId: asha.id });
  await engine.joinChannel(token, clubRoomId(club), null, asha.id);
  await waitUntil(() => speakers.length === 3);
  expect(events).toEqual([
    ['in', clubRoomId(club), asha.id],
    ['joined', ravi.id],
    ['sound', ravi.id, 2],
    ['joined', meera.id],
    ['sound', meera.id, 1],
  ]);
  expect(speakers.filter(({ volume }) => volume > 10)).toMatchObject([{ uid: ravi.id }]);

  events.length = 0;
  club.voiceRoom.users.delete(ravi);
  await waitUntil(() => events.length > 0);
  sandbox.interference.add({ path: '/voice', cut: true, times: 3 });
  await waitUntil(() => events.length > 1);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(events).toEqual([
    ['left', ravi.id],
    ['error', 111, false],
  ]);

  await engine.leaveChannel();
  events.length = 0;
  await engine.joinChannel('forged', clubRoomId(club), null, asha.id);
  await waitUntil(() => events.length > 0);
  expect(events).toEqual([['error', 110, true]]);
  await engine.destroy();
  expect(voice.getEngine()).toBeNull();
});
