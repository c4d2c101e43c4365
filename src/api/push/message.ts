import { exactNumber } from '../../core/format/exactNumber';
import type { Id } from '../../core/records/id';
import { appStorage } from '../../core/storage/storage';
import { stringifyValues } from '../../platform/push/stringifyValues';
import { readStoredUser } from '../session/sessionStart';

/**
 * The data of a push message. All values are strings, some of them JSON, and each may be missing.
 */
export interface PushData {
  /**
   * "chat", "lineup_out", "AppUpdate" or "league_offer_modal". Other messages are announcements.
   */
  type?: string;
  /** "friend_request", "accept_friend" or "season_mission". */
  category?: string;
  /** Chat messages: the sender's name. */
  title?: string;
  body?: string;
  /**
   * The URL of an image, in chat messages the sender's photo. The app shows no announcement without
   * it.
   */
  largeIcon?: string;
  /**
   * The room: "17_42" for a private chat, "55_club" for a club, "55_club_talk" for its voice room.
   */
  tag?: string;
  /** Set if a chat message invites the user to a club. */
  club_invite?: string;
  /** The id of the recipient. */
  userId?: string;
  /** The recipient's own level and photo. */
  myxp?: string;
  profile_photo_small?: string;
  /** The other user of a private chat. */
  friendId?: string;
  friendxp?: string;
  friendGraphqlId?: string;
  friendTeamName?: string;
  clubName?: string;
  clubIcon?: string;
  /** JSON: the ids of the club's members. */
  participants?: string;
  /** JSON: the user who has sent or accepted a rival request. */
  screenData?: string;
  /** The name of a screen. */
  navigation_url?: string;
  rivalId?: string;
  match_id?: string;
  sport_id?: string;
  sport_type?: string;
  /** The tab of the match to open. */
  tab?: string;
  league_code?: string;
  team1?: string;
  team2?: string;
  teamImg1?: string;
  teamImg2?: string;
  cricket?: string;
  /** JSON: the progress of a season mission. */
  streak?: string;
}

function parse(text: string | undefined): unknown {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return undefined;
  }
}

/** Returns an empty object if the text contains none. */
export function parseObject(text: string | undefined): Record<string, unknown> {
  const value = parse(text);
  return typeof value === 'object' && value !== null ? { ...value } : {};
}

export function parseList(text: string | undefined): unknown[] {
  const value = parse(text);
  return Array.isArray(value) ? value : [];
}

/**
 * Ids and counts are numbers, strings, or JSON of either. Returns undefined if there is anything
 * but digits.
 */
const extractDigits = (value: unknown) => /^"?(\d+)"?$/.exec(String(value))?.[1];

export function parseNumber(value: unknown): number | undefined {
  const digits = extractDigits(value);
  return digits === undefined ? undefined : Number(digits);
}

/**
 * Ids of matches and clubs may be too long for a number and stay strings then. Ids of users never
 * are.
 */
export function parseId(value: unknown): Id | undefined {
  const digits = extractDigits(value);
  return digits === undefined ? undefined : exactNumber(digits);
}

/** Returns the message that is stored in a notification. */
export const parseMessage = (text: string | undefined): PushData =>
  stringifyValues(parseObject(text));

export function parseRoom({ tag = '' }: PushData) {
  const [id, kind, part] = tag.split('_');
  return { id: parseId(id), isClub: kind === 'club', isTalk: kind === 'club' && part === 'talk' };
}

export interface CurrentUser {
  id?: number;
  teamName?: string;
  photo?: string;
  /** The user's id on the chat server. */
  graphqlId?: string;
}

/**
 * Reads the signed-in user from the phone, since messages also arrive while no screen runs and the
 * Redux store is empty.
 */
export async function readCurrentUser(): Promise<CurrentUser> {
  const [user, graphqlId] = await Promise.all([readStoredUser(), appStorage.get('MyGraphqlId')]);
  return {
    id: parseNumber(user.user_id || user.id),
    teamName: user.team_name,
    photo: user.profile_photo_small,
    graphqlId: graphqlId || undefined,
  };
}

/**
 * True if the signed-in user may see the message. Another user may have signed in since it was
 * sent:
 * - Messages with a recipient are for that user.
 * - Messages of a club are for its members.
 * - Messages about voice rooms do not list the members, so they are for any signed-in user.
 * - All others, also invitations without a recipient, are for everyone.
 */
export const isRecipient = (message: PushData, me: CurrentUser): boolean => {
  const { userId, screenData, participants, type, club_invite } = message;
  const recipient = userId ?? parseObject(screenData).myId;
  if (recipient !== undefined) return me.id !== undefined && parseNumber(recipient) === me.id;
  if (!parseRoom(message).isClub || club_invite) return true;
  if (me.id === undefined) return false;
  return (
    (type !== 'chat' && participants === undefined) ||
    parseList(participants).some((id) => parseNumber(id) === me.id)
  );
};
