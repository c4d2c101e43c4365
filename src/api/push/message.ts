import { exactNumber } from '../../core/exactNumber';
import type { Id } from '../../core/records/id';
import { appStorage } from '../../core/storage';
import { stringifyValues } from '../../platform/push/stringifyValues';
import { readStoredUser } from '../sessionStart';

/** What a push message of the servers says. All values are texts, some of them JSON; any may be missing. */
export interface PushData {
  /** "chat", "lineup_out", "AppUpdate" or "league_offer_modal"; whatever else is news. */
  type?: string;
  /** "friend_request", "accept_friend" or "season_mission". */
  category?: string;
  /** Of a chat message: the sender's name. */
  title?: string;
  body?: string;
  /** Of a chat message: the sender's picture. */
  largeIcon?: string;
  /** The chat room: "17_42" between two users, "55_club" of a club, "55_club_talk" where it speaks. */
  tag?: string;
  /** Makes a chat message an invitation into a club. */
  club_invite?: string;
  /** Whom the message is for. */
  userId?: string;
  /** The recipient's own level and picture. */
  myxp?: string;
  profile_photo_small?: string;
  /** The other one of a chat between two. */
  friendId?: string;
  friendxp?: string;
  friendGraphqlId?: string;
  friendTeamName?: string;
  clubName?: string;
  clubIcon?: string;
  /** Ids of the club's members. */
  participants?: string;
  /** JSON: who has sent or accepted a rival request. */
  screenData?: string;
  /** The name of a screen. */
  navigation_url?: string;
  rivalId?: string;
  match_id?: string;
  sport_id?: string;
  sport_type?: string;
  /** The list of leagues to open. */
  tab?: string;
  league_code?: string;
  team1?: string;
  team2?: string;
  teamImg1?: string;
  teamImg2?: string;
  cricket?: string;
  /** JSON: progress of a season mission. */
  streak?: string;
}

function parse(text: string | undefined): unknown {
  try {
    return JSON.parse(text ?? 'null');
  } catch {
    return undefined;
  }
}

/** The fields of a JSON text; none where it holds no record. */
export function parseObject(text: string | undefined): Record<string, unknown> {
  const value = parse(text);
  return typeof value === 'object' && value !== null ? { ...value } : {};
}

export function parseList(text: string | undefined): unknown[] {
  const value = parse(text);
  return Array.isArray(value) ? value : [];
}

/** Ids and counts come as numbers, as texts and as JSON of either. Nothing but digits counts. */
const extractDigits = (value: unknown) => /^"?(\d+)"?$/.exec(String(value))?.[1];

export function parseNumber(value: unknown): number | undefined {
  const digits = extractDigits(value);
  return digits === undefined ? undefined : Number(digits);
}

/** Ids of matches and clubs may be too long for a number. Those of users never are. */
export function parseId(value: unknown): Id | undefined {
  const digits = extractDigits(value);
  return digits === undefined ? undefined : exactNumber(digits);
}

/** The message that a notification carries along. */
export const parseMessage = (text: string | undefined): PushData =>
  stringifyValues(parseObject(text));

export function parseRoom({ tag = '' }: PushData) {
  const [id, kind, part] = tag.split('_');
  return { id: parseId(id), isClub: kind === 'club', isTalk: kind === 'club' && part === 'talk' };
}

/** The signed-in user. */
export interface CurrentUser {
  id?: number;
  teamName?: string;
  photo?: string;
  /** The user's id on the chat server. */
  graphqlId?: string;
}

/** Read from the phone, since messages also come where no screen runs and the store is empty. */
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
 * The phone may have changed hands since the message was sent. A club's messages are for its members,
 * and its talks, which do not list them, for whoever is signed in. What else names nobody is for
 * everybody.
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
