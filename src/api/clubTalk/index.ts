/**
 * A club's voice room. The talk belongs to the app, not to a screen: it goes on until the user leaves it,
 * the club or the app. Whoever may start without it loads this file only while there is a talk.
 */
import { callAllEvents } from '../../core/analytics';
import { clubRoomId } from '../../core/chatRooms';
import { agoraAppId } from '../../core/config';
import { sameId, type Id } from '../../core/records/id';
import type { ClubTalkMembers } from '../../core/records/social';
import { store } from '../../core/store';
import { withTimeout } from '../../core/withTimeout';
import { app } from '../../platform/app';
import { voice } from '../../platform/voice';
import { SILENT, type VoiceEngine, VoiceError } from '../../platform/voice/types';
import {
  audioAgora,
  errorAgora,
  getClubtalkJoin,
  getClubtalkToken,
  getClubtalkUsers,
  joinSucceedAgora,
  loadingClubTalk,
  userClub,
} from '../clubs';
import { clubTalkErrorMessages } from './clubTalkErrorMessages';
import { reportTalkLeft, storeTalk, waitForTalkReport } from './interruptedTalk';
import {
  hideTalkNotification,
  isTalkNotificationShown,
  showClubTalkNotification,
  type TalkingClub,
} from './talkNotification';
import { talkState } from './talkState';

/** How long the user waits for a talk to begin, and for the server when it ends. */
const PATIENCE = { start: 20_000, end: 5000 };
/** Whoever is gone for a moment only stays in the list. */
const OFFLINE_GRACE = 500;
const LOUDER_THAN_USUAL = 400;

interface Call {
  club: TalkingClub;
  /** The user is in the channel. */
  isJoined: boolean;
  /** The notification waits until the app is in front. */
  isNoticeDue?: boolean;
  timer?: ReturnType<typeof setTimeout>;
}

let call: Call | null = null;

const userId = (): Id => store.getState().userReducer.userData.id ?? '';
const joined = (): readonly Id[] => store.getState().socialReducer.joinSucceedAgora;
const setJoined = (ids: Id[]) => store.dispatch(joinSucceedAgora(ids));

const quietly = (work: Promise<unknown> | undefined): Promise<unknown> =>
  Promise.resolve(work).catch(() => {});
/** Waits for the work, but no longer than `patience`, and ignores its failure. */
const within = (patience: number, work: Promise<unknown> | undefined) =>
  withTimeout(quietly(work), patience);

const readMembers = async (clubId: Id): Promise<ClubTalkMembers | undefined> => {
  let members: ClubTalkMembers | undefined;
  await store.dispatch(getClubtalkUsers(clubId, undefined, (response) => (members = response)));
  return members;
};

const talker = (clubId: Id) => ({ userId: [userId()], clubId });

const showError = (description = 'Please try again') =>
  store.dispatch(errorAgora({ title: 'Error in club Talk', description }, 'Error'));

/** The engine whose events are heard. */
let heard: VoiceEngine | null = null;

const getEngine = async () => voice.instance() ?? (await voice.create(agoraAppId));

/** Gets the app's one engine ready. What it tells is heard once, however often this is called. */
export async function setUpClubTalkEngine(): Promise<VoiceEngine> {
  const engine = await getEngine();
  await engine.enableAudio();
  await engine.enableAudioVolumeIndication(500, 5, true);
  await engine.adjustPlaybackSignalVolume(LOUDER_THAN_USUAL);
  if (heard === engine) return engine;
  heard = engine;

  engine.addListener('UserJoined', (uid) => {
    if (!call) return;
    if (!joined().some((id) => sameId(id, uid))) setJoined([...joined(), uid]);
    void readMembers(call.club.id);
  });
  engine.addListener('UserOffline', (uid) => {
    const left = call;
    setTimeout(() => {
      if (!left || call !== left) return;
      setJoined(joined().filter((id) => !sameId(id, uid)));
      void readMembers(left.club.id);
    }, OFFLINE_GRACE);
  });
  engine.addListener('AudioVolumeIndication', (speakers) => talkState.change({ speakers }));
  engine.addListener('AudioSubscribeStateChanged', (_channel, uid, _before, now) => {
    const others = talkState.get().muted.filter((id) => id !== uid);
    talkState.change({ muted: now === SILENT ? [...others, uid] : others });
  });
  engine.addListener('JoinChannelSuccess', (_channel, uid) => void enter(uid));
  engine.addListener('Error', (code, isFinal) => {
    if (call && (isFinal || !call.isJoined)) return void giveUp(call, clubTalkErrorMessages[code]);
    showError(clubTalkErrorMessages[code]);
    // The talk ends for who was removed from the club.
    void store.dispatch(userClub());
  });
  return engine;
}

async function enter(uid: number): Promise<void> {
  const own = call;
  if (!own) return;
  own.isJoined = true;
  clearTimeout(own.timer);
  setJoined([...joined().filter((id) => !sameId(id, uid)), uid]);
  const talk = await readMembers(own.club.id);
  if (call !== own) return;
  store.dispatch(loadingClubTalk(false));
  if (talk?.members?.length !== 1) return;
  const description = 'Invites sent to all club members!';
  store.dispatch(errorAgora({ title: 'Club talk started!', description }, 'Success'));
}

/** Whose talk the user is in, or about to enter. */
export const currentTalkClubId = (): Id | undefined => call?.club.id;

/** Starts the club's talk, or joins the one that is on. It has begun when the user is in the store's list. */
export async function startClubTalk(club: Omit<TalkingClub, 'since'>): Promise<void> {
  if (call) return;
  if (!voice.isAvailable(agoraAppId)) {
    showError('Club Talk is not available in this version of the app.');
    return;
  }
  const own: Call = { club: { ...club, since: Date.now() }, isJoined: false };
  own.timer = setTimeout(() => void giveUp(own), PATIENCE.start);
  call = own;
  store.dispatch(loadingClubTalk(true));
  const isOver = () => call !== own;

  try {
    await setUpClubTalkEngine();
    await waitForTalkReport();
    const channel = clubRoomId(club.id);
    let token: string | undefined;
    await store.dispatch(
      getClubtalkToken({ user_id: userId(), channel }, (response) => {
        if (response && response.ok) token = response.data.token;
      }),
    );
    if (isOver()) return;
    if (!token) return await giveUp(own);
    const { id: clubId, picture: largeIcon = '', name: clubName } = club;
    await storeTalk(talker(clubId));
    await store.dispatch(
      getClubtalkJoin({ userId: userId(), clubId, club: true, largeIcon, clubName }),
    );
    // The server may have heard of the end before it heard of the beginning.
    if (isOver()) return void reportTalkLeft(talker(clubId), false);
    await joinClubTalkChannel(own.club, token);
  } catch (error) {
    await giveUp(own, error instanceof VoiceError ? clubTalkErrorMessages[error.code] : undefined);
  }
}

async function joinClubTalkChannel(club: TalkingClub, token: string): Promise<void> {
  const engine = await getEngine();
  await engine.setDefaultAudioRoutetoSpeakerphone(true);
  await engine.muteLocalAudioStream(store.getState().socialReducer.audioAgora);
  // By now the start may have been given up.
  if (call?.club !== club) return;
  await engine.joinChannel(token, clubRoomId(club.id), null, Number(userId()));
  talkState.change({ isLoudspeakerOn: true });
  await showNotice(club);
}

/** It never outlives the talk, though that may end while it is being shown. */
async function showNotice(club: TalkingClub): Promise<void> {
  const own = call;
  if (own?.club !== club) return;
  // A microphone that is first used in the background makes Android end the app.
  own.isNoticeDue = app.state() !== 'active' && !isTalkNotificationShown();
  if (own.isNoticeDue) return;
  try {
    await showClubTalkNotification(club);
  } catch {
    own.isNoticeDue = true;
  }
  if (!call) await hideTalkNotification();
}

/** Who has left the app before the talk had begun gets its notification on his return. */
app.onStateChange((state) => {
  if (state === 'active' && call?.isNoticeDue) void showNotice(call.club);
});

/** The talk has not begun, or the service has lost it for good: it does not go on trying. */
async function giveUp(own: Call, why?: string): Promise<void> {
  if (call !== own) return;
  showError(why);
  await endTalkOnThisPhone();
  // Whoever was removed from the club learns it now.
  void store.dispatch(userClub());
  await within(PATIENCE.end, reportTalkLeft(talker(own.club.id), false));
  await readMembers(own.club.id);
}

/** Nothing is said or heard any more. */
async function leaveChannel(): Promise<void> {
  clearTimeout(call?.timer);
  call = null;
  const engine = voice.instance();
  await within(PATIENCE.end, engine?.leaveChannel());
  await quietly(engine?.destroy());
  heard = null;
  setJoined([]);
  store.dispatch(loadingClubTalk(false));
}

async function clearAway(): Promise<void> {
  // By now the next talk may have begun.
  if (call) return;
  await hideTalkNotification();
  talkState.reset();
}

/** Ends the talk on this phone alone: for a session that is over. */
export async function endTalkOnThisPhone(): Promise<void> {
  await leaveChannel();
  await clearAway();
}

/**
 * Ends the talk, and is done when it is over; at once where there is none. A talk that ends with
 * something larger, such as the membership, ends `incidentally`: nothing is counted or shown.
 */
export async function endClubTalk({ incidentally = false } = {}): Promise<void> {
  if (!call) return;
  const { club, isJoined } = call;
  if (!incidentally) {
    callAllEvents('leave_clubtalk', userId());
    talkState.change({ isLeaving: true });
  }
  await leaveChannel();
  await within(PATIENCE.end, reportTalkLeft(talker(club.id), isJoined));
  if (!incidentally) await within(PATIENCE.end, readMembers(club.id));
  await clearAway();
}

/** The notification's own button: first it goes, then the talk ends. */
export async function endTalkFromNotification(): Promise<void> {
  await hideTalkNotification();
  await endClubTalk();
}

export async function toggleClubTalkMute(): Promise<void> {
  const isMuted = !store.getState().socialReducer.audioAgora;
  store.dispatch(audioAgora(isMuted));
  callAllEvents(isMuted ? 'mute_clubtalk' : 'unmute_clubtalk', userId());
  // Outside of a talk there is nothing to tell: it begins as the store says.
  await quietly(voice.instance()?.muteLocalAudioStream(isMuted));
  if (call && isTalkNotificationShown()) await showNotice(call.club);
}

export async function toggleClubTalkSpeaker(): Promise<void> {
  const isLoud = !talkState.get().isLoudspeakerOn;
  talkState.change({ isLoudspeakerOn: isLoud });
  await quietly(voice.instance()?.setEnableSpeakerphone(isLoud));
}
