/**
 * The voice room of a club. It belongs to the app, not to a screen: it stays open until the user
 * leaves it, the club or the app. Import this file through `loadRunningTalk` where there may be no
 * voice room, so that it is only loaded if there is one.
 */
import { callAllEvents } from '../../core/analytics';
import { withTimeout } from '../../core/async/withTimeout';
import { clubRoomId } from '../../core/chatRooms';
import { agoraAppId } from '../../core/config';
import { sameId, type Id } from '../../core/records/id';
import type { ClubTalkMembers } from '../../core/records/social';
import { store } from '../../core/store';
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
import { loadClub } from '../loadClub';
import { clubTalkErrorMessages } from './clubTalkErrorMessages';
import { forgetTalk, reportTalkLeft, storeTalk, waitForTalkReport } from './interruptedTalk';
import {
  hideTalkNotification,
  isTalkNotificationShown,
  showClubTalkNotification,
  type TalkingClub,
} from './talkNotification';
import { talkState } from './talkState';

/** In ms: how long the user waits until the voice room opens, and for the server when it closes. */
const TIMEOUTS = { start: 20_000, end: 5000 };
/** In ms. Users who lose their connection for a moment stay in the list. */
const OFFLINE_GRACE = 500;
/** In ms. */
const MEMBERSHIP_CHECK_INTERVAL = 60_000;
const PLAYBACK_VOLUME = 400;
/** The error code if the user has joined with another phone, which ends the call on this one. */
const JOINED_ELSEWHERE = 17;

interface Call {
  club: TalkingClub;
  /** The user is in the channel of the voice service. */
  isJoined: boolean;
  /** Limits the time until the user has joined, and checks the membership after that. */
  timer?: ReturnType<typeof setTimeout>;
}

let call: Call | null = null;

const getUserId = (): Id => store.getState().userReducer.userData.id ?? '';
const getJoinedIds = (): readonly Id[] => store.getState().socialReducer.joinSucceedAgora;
const setJoinedIds = (ids: Id[]) => store.dispatch(joinSucceedAgora(ids));

const ignoreFailure = (work: Promise<unknown> | undefined): Promise<unknown> =>
  Promise.resolve(work).catch(() => {});
/** Waits until the promise settles, or for `timeout` ms. Ignores failures. */
const waitAtMost = (timeout: number, work: Promise<unknown> | undefined) =>
  withTimeout(ignoreFailure(work), timeout);

const loadMembers = async (clubId: Id): Promise<ClubTalkMembers | undefined> => {
  let members: ClubTalkMembers | undefined;
  await store.dispatch(getClubtalkUsers(clubId, undefined, (response) => (members = response)));
  return members;
};

const loadToken = async (clubId: Id): Promise<string | undefined> => {
  let token: string | undefined;
  const channel = clubRoomId(clubId);
  await store.dispatch(
    getClubtalkToken({ user_id: getUserId(), channel }, (response) => {
      if (response && response.ok) token = response.data.token;
    }),
  );
  return token;
};

const getParticipant = (clubId: Id) => ({ userId: [getUserId()], clubId });

const showError = (description = 'Please try again') =>
  store.dispatch(errorAgora({ title: 'Error in club Talk', description }, 'Error'));

/** The engine that has our listeners. */
let listeningEngine: VoiceEngine | null = null;

/** Prepares the only engine of the app. Adds the listeners once, however often it is called. */
export async function setUpClubTalkEngine(): Promise<VoiceEngine> {
  const engine = voice.getEngine() ?? (await voice.create(agoraAppId));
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
  engine.addListener('TokenPrivilegeWillExpire', () => void renewToken(engine));
  engine.addListener('JoinChannelSuccess', (_channel, uid) => void handleJoined(uid));
  engine.addListener('Error', (code, isFinal) => {
    if (call && (isFinal || !call.isJoined)) return void abortTalk(call, code);
    showError(clubTalkErrorMessages[code]);
    // Ends the voice room if the user was removed from the club.
    void store.dispatch(userClub());
  });
  return engine;
}

async function renewToken(engine: VoiceEngine): Promise<void> {
  const token = call && (await loadToken(call.club.id));
  if (token) await ignoreFailure(engine.renewToken(token));
}

/**
 * Ends the voice room if the user was removed from the club, or the club was deleted. The voice
 * service does not know either. Does nothing if the club could not be loaded.
 */
async function checkMembership({ club }: Call): Promise<void> {
  const { id, club_name: name, members = [] } = (await loadClub(club.id)) ?? {};
  const isDeleted = id !== undefined && !name;
  const isRemoved = members.length > 0 && !members.some((member) => sameId(member.id, getUserId()));
  if ((isDeleted || isRemoved) && call?.club === club) await endClubTalk({ silent: true });
}

async function handleJoined(uid: number): Promise<void> {
  const thisCall = call;
  if (!thisCall) return;
  thisCall.isJoined = true;
  clearTimeout(thisCall.timer);
  thisCall.timer = setInterval(
    () => void ignoreFailure(checkMembership(thisCall)),
    MEMBERSHIP_CHECK_INTERVAL,
  );
  setJoinedIds([...getJoinedIds().filter((id) => !sameId(id, uid)), uid]);
  const talk = await loadMembers(thisCall.club.id);
  if (call !== thisCall) return;
  store.dispatch(loadingClubTalk(false));
  if (talk?.members?.length !== 1) return;
  const description = 'Invites sent to all club members!';
  store.dispatch(errorAgora({ title: 'Club talk started!', description }, 'Success'));
}

/** Returns the club whose voice room the user is in or about to enter. */
export const currentTalkClubId = (): Id | undefined => call?.club.id;

/**
 * Starts the voice room of the club, or joins it. Resolves before the user has joined, which is
 * when the list in the Redux store contains them.
 */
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
    try {
      await showNotification(thisCall.club);
    } catch (error) {
      // Android refuses it once the user has left the app, and would mute the microphone there.
      if (app.getState() !== 'active') throw error;
    }
    if (hasEnded()) return;
    const engine = await setUpClubTalkEngine();
    await waitForTalkReport();
    const token = await loadToken(club.id);
    if (hasEnded()) return;
    if (!token) return await abortTalk(thisCall);
    const { id: clubId, picture: largeIcon = '', name: clubName } = club;
    await storeTalk(getParticipant(clubId));
    await store.dispatch(
      getClubtalkJoin({ userId: getUserId(), clubId, club: true, largeIcon, clubName }),
    );
    // The server may have received the end before the start.
    if (hasEnded()) return void reportTalkLeft(getParticipant(clubId), false);
    await joinClubTalkChannel(engine, thisCall.club, token);
  } catch (error) {
    await abortTalk(thisCall, error instanceof VoiceError ? error.code : undefined);
  }
}

/**
 * Fails if the engine was destroyed since the start. Then the app is restarting, and could not
 * close a new engine.
 */
async function joinClubTalkChannel(
  engine: VoiceEngine,
  club: TalkingClub,
  token: string,
): Promise<void> {
  await engine.setDefaultAudioRoutetoSpeakerphone(true);
  await engine.muteLocalAudioStream(store.getState().socialReducer.audioAgora);
  // The user may have ended the voice room, or an error may have.
  if (call?.club !== club) return;
  await engine.joinChannel(token, clubRoomId(club.id), null, Number(getUserId()));
  talkState.change({ isLoudspeakerOn: true });
}

/** Shows the notification, and hides it again if the voice room ends before it is shown. */
async function showNotification(club: TalkingClub): Promise<void> {
  await showClubTalkNotification(club);
  if (!call) await hideTalkNotification();
}

/** Ends a voice room that could not be started, or that the voice service has lost for good. */
async function abortTalk(thisCall: Call, errorCode = -1): Promise<void> {
  if (call !== thisCall) return;
  showError(clubTalkErrorMessages[errorCode]);
  await endTalkOnThisPhone();
  // Updates the club, since the user may have been removed from it.
  void store.dispatch(userClub());
  const { isJoined, club } = thisCall;
  // The others still hear a user who has only changed phones, so that user stays in the list.
  if (isJoined && errorCode === JOINED_ELSEWHERE) await forgetTalk();
  else await waitAtMost(TIMEOUTS.end, reportTalkLeft(getParticipant(club.id), false));
  await loadMembers(club.id);
}

async function leaveChannel(): Promise<void> {
  clearTimeout(call?.timer);
  call = null;
  const engine = voice.getEngine();
  await waitAtMost(TIMEOUTS.end, engine?.leaveChannel());
  await ignoreFailure(engine?.destroy());
  listeningEngine = null;
  setJoinedIds([]);
  store.dispatch(loadingClubTalk(false));
}

async function cleanUp(): Promise<void> {
  // The next voice room may have started since.
  if (call) return;
  await hideTalkNotification();
  talkState.reset();
}

/** Ends the voice room without telling the server. */
export async function endTalkOnThisPhone(): Promise<void> {
  await leaveChannel();
  await cleanUp();
}

/**
 * Ends the voice room, and resolves when that is done. With `silent`, nothing is logged or
 * shown, since something larger ends, such as the membership.
 */
export async function endClubTalk({ silent = false } = {}): Promise<void> {
  if (!call) return;
  const { club, isJoined } = call;
  if (!silent) {
    callAllEvents('leave_clubtalk', getUserId());
    talkState.change({ isLeaving: true });
  }
  await leaveChannel();
  await waitAtMost(TIMEOUTS.end, reportTalkLeft(getParticipant(club.id), isJoined));
  if (!silent) await waitAtMost(TIMEOUTS.end, loadMembers(club.id));
  await cleanUp();
}

/** Called by a button of the notification, which disappears first. */
export async function endTalkFromNotification(): Promise<void> {
  await hideTalkNotification();
  await endClubTalk();
}

export async function toggleClubTalkMute(): Promise<void> {
  const isMuted = !store.getState().socialReducer.audioAgora;
  store.dispatch(audioAgora(isMuted));
  callAllEvents(isMuted ? 'mute_clubtalk' : 'unmute_clubtalk', getUserId());
  try {
    // Without a voice room, there is no engine. The next one reads the value from the Redux store.
    await voice.getEngine()?.muteLocalAudioStream(isMuted);
  } catch {
    // The buttons must not say that the user is muted.
    store.dispatch(audioAgora(!isMuted));
    showError();
  }
  if (call && isTalkNotificationShown()) await ignoreFailure(showNotification(call.club));
}

export async function toggleClubTalkSpeaker(): Promise<void> {
  const isLoud = !talkState.get().isLoudspeakerOn;
  talkState.change({ isLoudspeakerOn: isLoud });
  await ignoreFailure(voice.getEngine()?.setEnableSpeakerphone(isLoud));
}
