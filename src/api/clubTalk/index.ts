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
const TIMEOUTS = { start: 20_000, end: 5000 };
/** Whoever is gone for a moment only stays in the list. */
const OFFLINE_GRACE = 500;
const PLAYBACK_VOLUME = 400;

interface Call {
  club: TalkingClub;
  /** The user is in the channel. */
  isJoined: boolean;
  /** The notification waits until the app is in front. */
  isNotificationDue?: boolean;
  timer?: ReturnType<typeof setTimeout>;
}

let call: Call | null = null;

const getUserId = (): Id => store.getState().userReducer.userData.id ?? '';
const getJoinedIds = (): readonly Id[] => store.getState().socialReducer.joinSucceedAgora;
const setJoinedIds = (ids: Id[]) => store.dispatch(joinSucceedAgora(ids));

const ignoreFailure = (work: Promise<unknown> | undefined): Promise<unknown> =>
  Promise.resolve(work).catch(() => {});
/** Waits for the work, but no longer than `patience`, and ignores its failure. */
const waitAtMost = (timeout: number, work: Promise<unknown> | undefined) =>
  withTimeout(ignoreFailure(work), timeout);

const loadMembers = async (clubId: Id): Promise<ClubTalkMembers | undefined> => {
  let members: ClubTalkMembers | undefined;
  await store.dispatch(getClubtalkUsers(clubId, undefined, (response) => (members = response)));
  return members;
};

const getParticipant = (clubId: Id) => ({ userId: [getUserId()], clubId });

const showError = (description = 'Please try again') =>
  store.dispatch(errorAgora({ title: 'Error in club Talk', description }, 'Error'));

/** The engine whose events are heard. */
let listeningEngine: VoiceEngine | null = null;

const getEngine = async () => voice.instance() ?? (await voice.create(agoraAppId));

/** Gets the app's one engine ready. What it tells is heard once, however often this is called. */
export async function setUpClubTalkEngine(): Promise<VoiceEngine> {
  const engine = await getEngine();
  await engine.enableAudio();
  await engine.enableAudioVolumeIndication(500, 5, true);
  await engine.adjustPlaybackSignalVolume(PLAYBACK_VOLUME);
  if (listeningEngine === engine) return engine;
  listeningEngine = engine;

  engine.addListener('UserJoined', (uid) => {
    if (!call) return;
    if (!getJoinedIds().some((id) => sameId(id, uid))) setJoinedIds([...getJoinedIds(), uid]);
    void loadMembers(call.club.id);
  });
  engine.addListener('UserOffline', (uid) => {
    const currentCall = call;
    setTimeout(() => {
      if (!currentCall || call !== currentCall) return;
      setJoinedIds(getJoinedIds().filter((id) => !sameId(id, uid)));
      void loadMembers(currentCall.club.id);
    }, OFFLINE_GRACE);
  });
  engine.addListener('AudioVolumeIndication', (speakers) => talkState.change({ speakers }));
  engine.addListener('AudioSubscribeStateChanged', (_channel, uid, _before, now) => {
    const others = talkState.get().muted.filter((id) => id !== uid);
    talkState.change({ muted: now === SILENT ? [...others, uid] : others });
  });
  engine.addListener('JoinChannelSuccess', (_channel, uid) => void handleJoined(uid));
  engine.addListener('Error', (code, isFinal) => {
    if (call && (isFinal || !call.isJoined))
      return void abortTalk(call, clubTalkErrorMessages[code]);
    showError(clubTalkErrorMessages[code]);
    // The talk ends for who was removed from the club.
    void store.dispatch(userClub());
  });
  return engine;
}

async function handleJoined(uid: number): Promise<void> {
  const thisCall = call;
  if (!thisCall) return;
  thisCall.isJoined = true;
  clearTimeout(thisCall.timer);
  setJoinedIds([...getJoinedIds().filter((id) => !sameId(id, uid)), uid]);
  const talk = await loadMembers(thisCall.club.id);
  if (call !== thisCall) return;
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
  const thisCall: Call = { club: { ...club, since: Date.now() }, isJoined: false };
  thisCall.timer = setTimeout(() => void abortTalk(thisCall), TIMEOUTS.start);
  call = thisCall;
  store.dispatch(loadingClubTalk(true));
  const hasEnded = () => call !== thisCall;

  try {
    await setUpClubTalkEngine();
    await waitForTalkReport();
    const channel = clubRoomId(club.id);
    let token: string | undefined;
    await store.dispatch(
      getClubtalkToken({ user_id: getUserId(), channel }, (response) => {
        if (response && response.ok) token = response.data.token;
      }),
    );
    if (hasEnded()) return;
    if (!token) return await abortTalk(thisCall);
    const { id: clubId, picture: largeIcon = '', name: clubName } = club;
    await storeTalk(getParticipant(clubId));
    await store.dispatch(
      getClubtalkJoin({ userId: getUserId(), clubId, club: true, largeIcon, clubName }),
    );
    // The server may have heard of the end before it heard of the beginning.
    if (hasEnded()) return void reportTalkLeft(getParticipant(clubId), false);
    await joinClubTalkChannel(thisCall.club, token);
  } catch (error) {
    await abortTalk(
      thisCall,
      error instanceof VoiceError ? clubTalkErrorMessages[error.code] : undefined,
    );
  }
}

async function joinClubTalkChannel(club: TalkingClub, token: string): Promise<void> {
  const engine = await getEngine();
  await engine.setDefaultAudioRoutetoSpeakerphone(true);
  await engine.muteLocalAudioStream(store.getState().socialReducer.audioAgora);
  // By now the start may have been given up.
  if (call?.club !== club) return;
  await engine.joinChannel(token, clubRoomId(club.id), null, Number(getUserId()));
  talkState.change({ isLoudspeakerOn: true });
  await showNotification(club);
}

/** It never outlives the talk, though that may end while it is being shown. */
async function showNotification(club: TalkingClub): Promise<void> {
  const thisCall = call;
  if (thisCall?.club !== club) return;
  // A microphone that is first used in the background makes Android end the app.
  thisCall.isNotificationDue = app.state() !== 'active' && !isTalkNotificationShown();
  if (thisCall.isNotificationDue) return;
  try {
    await showClubTalkNotification(club);
  } catch {
    thisCall.isNotificationDue = true;
  }
  if (!call) await hideTalkNotification();
}

/** Who has left the app before the talk had begun gets its notification on his return. */
app.onStateChange((state) => {
  if (state === 'active' && call?.isNotificationDue) void showNotification(call.club);
});

/** The talk has not begun, or the service has lost it for good: it does not go on trying. */
async function abortTalk(thisCall: Call, errorMessage?: string): Promise<void> {
  if (call !== thisCall) return;
  showError(errorMessage);
  await endTalkOnThisPhone();
  // Whoever was removed from the club learns it now.
  void store.dispatch(userClub());
  await waitAtMost(TIMEOUTS.end, reportTalkLeft(getParticipant(thisCall.club.id), false));
  await loadMembers(thisCall.club.id);
}

/** Nothing is said or heard any more. */
async function leaveChannel(): Promise<void> {
  clearTimeout(call?.timer);
  call = null;
  const engine = voice.instance();
  await waitAtMost(TIMEOUTS.end, engine?.leaveChannel());
  await ignoreFailure(engine?.destroy());
  listeningEngine = null;
  setJoinedIds([]);
  store.dispatch(loadingClubTalk(false));
}

async function cleanUp(): Promise<void> {
  // By now the next talk may have begun.
  if (call) return;
  await hideTalkNotification();
  talkState.reset();
}

/** Ends the talk on this phone alone: for a session that is over. */
export async function endTalkOnThisPhone(): Promise<void> {
  await leaveChannel();
  await cleanUp();
}

/**
 * Ends the talk, and is done when it is over; at once where there is none. A talk that ends with
 * something larger, such as the membership, ends `incidentally`: nothing is counted or shown.
 */
export async function endClubTalk({ incidentally = false } = {}): Promise<void> {
  if (!call) return;
  const { club, isJoined } = call;
  if (!incidentally) {
    callAllEvents('leave_clubtalk', getUserId());
    talkState.change({ isLeaving: true });
  }
  await leaveChannel();
  await waitAtMost(TIMEOUTS.end, reportTalkLeft(getParticipant(club.id), isJoined));
  if (!incidentally) await waitAtMost(TIMEOUTS.end, loadMembers(club.id));
  await cleanUp();
}

/** The notification's own button: first it goes, then the talk ends. */
export async function endTalkFromNotification(): Promise<void> {
  await hideTalkNotification();
  await endClubTalk();
}

export async function toggleClubTalkMute(): Promise<void> {
  const isMuted = !store.getState().socialReducer.audioAgora;
  store.dispatch(audioAgora(isMuted));
  callAllEvents(isMuted ? 'mute_clubtalk' : 'unmute_clubtalk', getUserId());
  // Outside of a talk there is nothing to tell: it begins as the store says.
  await ignoreFailure(voice.instance()?.muteLocalAudioStream(isMuted));
  if (call && isTalkNotificationShown()) await showNotification(call.club);
}

export async function toggleClubTalkSpeaker(): Promise<void> {
  const isLoud = !talkState.get().isLoudspeakerOn;
  talkState.change({ isLoudspeakerOn: isLoud });
  await ignoreFailure(voice.instance()?.setEnableSpeakerphone(isLoud));
}
