import { fetchWithTimeout } from '../fetchWithTimeout';
import { sandboxUrl } from '../sandbox';
import { createVoiceEvents } from './createVoiceEvents';
import { type Microphone, openMicrophone } from './microphone';
import { RECONNECT_TIMEOUT, SILENT, type Voice, type VoiceEngine } from './types';

const AUDIBLE = 2;
const CONNECTION_LOST = 111;

/** Another user in the voice room. */
interface Participant {
  uid: number;
  volume: number;
  isMuted: boolean;
}

/**
 * Replaces the voice service with the sandbox. At each interval, it sends the user's volume and
 * receives those of the others. It sends no sound.
 */
class SandboxEngine implements VoiceEngine {
  private readonly events = createVoiceEvents();
  private interval = 500;
  private isMuted = false;
  private channel: { name: string; token: string; uid: number } | null = null;
  private microphone: Microphone | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private others = new Map<number, Participant>();
  private isInside = false;
  /** Undefined while connected. */
  private lostAt: number | undefined;

  addListener = this.events.addListener;

  async enableAudio() {}
  async adjustPlaybackSignalVolume() {}
  async setDefaultAudioRoutetoSpeakerphone() {}
  async setEnableSpeakerphone() {}
  /** Tokens of the sandbox do not expire. */
  async renewToken() {}

  async enableAudioVolumeIndication(interval: number) {
    this.interval = interval;
  }

  async muteLocalAudioStream(isMuted: boolean) {
    this.isMuted = isMuted;
  }

  async joinChannel(token: string, name: string, _info: null, uid: number) {
    const channel = { name, token, uid };
    this.channel = channel;
    const microphone = await openMicrophone();
    if (this.channel !== channel) return microphone.close();
    this.microphone = microphone;
    void this.beat();
  }

  async leaveChannel() {
    const { channel } = this;
    this.stop();
    if (channel) await this.say(channel, { hasLeft: true }).catch(() => {});
  }

  async destroy() {
    this.stop();
    engine = null;
  }

  private stop() {
    clearTimeout(this.timer);
    this.microphone?.close();
    this.microphone = undefined;
    this.channel = null;
    this.others.clear();
    this.isInside = false;
    this.lostAt = undefined;
  }

  private async say(channel: NonNullable<typeof this.channel>, more: object) {
    const { name, token, uid } = channel;
    const response = await fetchWithTimeout(`${sandboxUrl}/voice/${name}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ token, uid, ...more }),
    });
    return (await response.json()) as { error?: number; others?: Participant[] };
  }

  private async beat() {
    const { channel, isMuted } = this;
    if (!channel) return;
    const volume = isMuted ? 0 : (this.microphone?.volume() ?? 0);
    const response = await this.say(channel, { volume, isMuted }).catch(() => undefined);
    if (this.channel !== channel) return;
    const isFinal = response ? !response.others : this.isGivenUp();
    if (isFinal || (!response && this.lostAt === undefined)) {
      this.events.emit('Error', response?.error ?? CONNECTION_LOST, isFinal);
    }
    this.lostAt = response ? undefined : (this.lostAt ?? performance.now());
    if (response?.others) this.follow(channel, response.others, volume);
    // The error listener may have left the channel.
    if (this.channel === channel && !isFinal) {
      this.timer = setTimeout(() => void this.beat(), this.interval);
    }
  }

  private isGivenUp(): boolean {
    return this.lostAt !== undefined && performance.now() - this.lostAt > RECONNECT_TIMEOUT;
  }

  /** Emits events for all changes since the last response. */
  private follow({ name, uid }: { name: string; uid: number }, now: Participant[], volume: number) {
    const before = this.others;
    this.others = new Map(now.map((one) => [one.uid, one]));
    if (!this.isInside) this.events.emit('JoinChannelSuccess', name, uid);
    this.isInside = true;
    for (const one of before.keys()) {
      if (!this.others.has(one)) this.events.emit('UserOffline', one);
    }
    for (const { uid: one, isMuted } of now) {
      const known = before.get(one);
      if (!known) this.events.emit('UserJoined', one);
      if (known?.isMuted === isMuted) continue;
      const state = isMuted ? [AUDIBLE, SILENT] : [SILENT, AUDIBLE];
      this.events.emit('AudioSubscribeStateChanged', name, one, state[0]!, state[1]!);
    }
    this.events.emit('AudioVolumeIndication', [{ uid: 0, volume }, ...now]);
  }
}

let engine: SandboxEngine | null = null;

export const voice: Voice = {
  isAvailable: () => sandboxUrl !== '',
  getEngine: () => engine,
  async create() {
    engine ??= new SandboxEngine();
    return engine;
  },
};
