/**
 * Values that are fixed when the app is built: flags, versions, hosts and service keys. This file
 * must not import images, since the sandbox, tests and scripts load it in plain Node.
 *
 * Expo replaces `process.env.EXPO_PUBLIC_…` with its value at build time, but only if it is written
 * out in full.
 */
const readFlag = (value: string | undefined, fallback: boolean): boolean =>
  value === undefined || value === '' ? fallback : value === 'true';

/** Enables production hosts, crash reports, session recording and uploads of device information. */
export const isProduction = readFlag(process.env.EXPO_PUBLIC_IS_PRODUCTION, true);
/** Enables script updates, and allows using a cached location. */
export const isProductionBuild = readFlag(process.env.EXPO_PUBLIC_IS_PRODUCTION_BUILD, true);
/** The Play Store build, not the one that users download from the web site. */
export const isPlaystoreBuild = readFlag(process.env.EXPO_PUBLIC_IS_PLAYSTORE_BUILD, false);

/** The version of the JavaScript bundle. */
export const appVersion = '2.24.0221';
export const appAPKVersion = '2.0.16';
export const appIOSVersion = '2.1.6';
export const appPlaystoreVersion = 39;

/** The URL of the sandbox. Only set for local runs: all requests go there then. */
const sandbox = process.env.EXPO_PUBLIC_SANDBOX_URL?.replace(/\/+$/, '') ?? '';
export const isSandboxed = sandbox !== '';

const userApi = process.env.EXPO_PUBLIC_USER_API || 'https://user.zorvani.example';
const matchApi = process.env.EXPO_PUBLIC_MATCH_API || 'https://match.zorvani.example';
const betaHost = process.env.EXPO_PUBLIC_BETA_HOST || 'https://beta.zorvani.example';
const surveyHost = process.env.EXPO_PUBLIC_SURVEY_HOST || 'https://survey.zorvani.example';
const chatHost = process.env.EXPO_PUBLIC_CHAT_HOST || 'https://chat.zorvani.example:4000';
const testChatHost =
  process.env.EXPO_PUBLIC_TEST_CHAT_HOST || 'https://chat-test.zorvani.example:6001';
const productionBucket =
  process.env.EXPO_PUBLIC_PRODUCTION_BUCKET || 'https://files.zorvani.example';
const testBucket = process.env.EXPO_PUBLIC_TEST_BUCKET || 'https://files-test.zorvani.example';
const gifHost = process.env.EXPO_PUBLIC_GIF_HOST || 'https://gifs.zorvani.example';
const geocodingHost = process.env.EXPO_PUBLIC_GEOCODING_HOST || 'https://places.zorvani.example';

export interface Base {
  readonly url: string;
  /** Requests to this server carry the session token. No other server may receive it. */
  readonly session: boolean;
}

const base = (sandboxPath: string, url: string, session: boolean): Base => ({
  // Paths are appended to the URL. If a setting ends with a slash, there would be two.
  url: isSandboxed ? `${sandbox}/${sandboxPath}` : url.replace(/\/+(:\d+)?$/, '$1'),
  session,
});

export const servers = {
  user: base('user', isProduction ? userApi : betaHost, true),
  /** Comparing clubs always uses the production server. */
  productionUser: base('user', userApi, true),
  match: base('match', isProduction ? matchApi : `${betaHost}:4000`, true),
  event: base('event', `${betaHost}:5000`, true),
  influenceEvent: base('influence-event', `${betaHost}:7000`, true),
  survey: base('survey', surveyHost, true),
  surveyAnswers: base('survey-answers', `${surveyHost}:8000`, true),
  chat: base('chat', isProduction ? chatHost : testChatHost, true),
  productionFiles: base('files/production', productionBucket, false),
  testFiles: base('files/test', testBucket, false),
  gifs: base('gifs', gifHost, false),
  geocoding: base('geocoding', geocodingHost, false),
} satisfies Record<string, Base>;

/** True if a request to this URL must carry the session token. */
export const needsSessionToken = (address: string): boolean =>
  Object.values(servers).some(
    ({ url, session }) =>
      session && address.startsWith(url) && /^([/?#]|$)/.test(address.slice(url.length)),
  );

/** Keys of external services. A service without a key is disabled. */
export const agoraAppId = process.env.EXPO_PUBLIC_AGORA_APP_ID ?? '';
export const crashReporterKey = process.env.EXPO_PUBLIC_CRASH_REPORTER_KEY ?? '';
export const recorderKey =
  (isPlaystoreBuild
    ? process.env.EXPO_PUBLIC_RECORDER_KEY_STORE
    : process.env.EXPO_PUBLIC_RECORDER_KEY_DIRECT) ?? '';
export const giphyKey = process.env.EXPO_PUBLIC_GIPHY_KEY ?? '';
export const geocodingKey = process.env.EXPO_PUBLIC_GEOCODING_KEY ?? '';
export const updateKeys = {
  ios: process.env.EXPO_PUBLIC_UPDATE_KEY_IOS ?? '',
  store: process.env.EXPO_PUBLIC_UPDATE_KEY_STORE ?? '',
  direct: process.env.EXPO_PUBLIC_UPDATE_KEY_DIRECT ?? '',
};
