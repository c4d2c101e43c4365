import { asString } from '../../core/validation/textChecks';
import { webPageRoute } from '../../core/webSite';
import type { RouteParams } from '../../shell/NavigationService';
import {
  type CurrentUser,
  parseId,
  parseNumber,
  parseObject,
  parseRoom,
  type PushData,
} from './message';

/** A screen, or the code of a league. */
type Destination = { screen: string; params?: RouteParams } | { leagueCode: string; sport: string };

const LEAGUE_TABS = ['academy', 'mysquads', 'joined', 'lobby'];

interface Rival {
  friendId?: number;
  teamName?: string;
  profilePicture?: string;
  xp?: number;
}

/** Opens the profile with the private chat. */
const getProfileDestination = (rival: Rival, me: CurrentUser): Destination | undefined =>
  rival.friendId === undefined
    ? undefined
    : {
        screen: 'OtherUserProfile',
        params: {
          user_id: rival.friendId,
          src: 'chat',
          myId: me.id,
          friendDetails: rival,
          myGraphqlId: me.graphqlId,
        },
      };

function getScreenDestination(message: PushData, me: CurrentUser): Destination | undefined {
  switch (message.navigation_url) {
    case undefined:
    case '':
      return undefined;
    case 'CricketPointSystem':
      return webPageRoute('Cricket Points System', 'cricket-point-system');
    case 'FootballPointSystem':
      return webPageRoute('Football Points System', 'football-point-system');
    case 'OtherUserProfile':
      return getProfileDestination({ friendId: parseNumber(message.rivalId) }, me);
    default:
      return { screen: message.navigation_url };
  }
}

/** Returns what a tap on the message opens. Undefined if it only opens the app. */
export function getDestination(message: PushData, me: CurrentUser): Destination | undefined {
  const matchId = parseId(message.match_id);
  const sport = message.sport_type || 'cricket';
  if (matchId !== undefined) {
    const tab = message.tab ?? '';
    return {
      screen: 'Leagues',
      params: {
        sporttype: sport,
        matchId,
        sport_id: parseNumber(message.sport_id) ?? 1,
        activeTab: LEAGUE_TABS.includes(tab) ? tab : 'leagues',
      },
    };
  }
  if (message.league_code) return { leagueCode: message.league_code, sport };

  const { id, isClub, isTalk } = parseRoom(message);
  if (isClub) {
    if (id === undefined) return undefined;
    return { screen: 'ClubDetail', params: { clubId: id, notification: isTalk } };
  }
  if (message.category === 'friend_request' || message.category === 'accept_friend') {
    const sender = parseObject(message.screenData);
    const rival = {
      friendId: parseNumber(sender.friendDetailsFriendId),
      teamName: asString(sender.friendDetailsTeamName),
      profilePicture: asString(sender.friendDetailsProfilePicture),
      xp: parseNumber(sender.friendxp),
    };
    return getProfileDestination(rival, me);
  }
  if (message.type === 'chat' && !message.club_invite) {
    const { title: teamName, largeIcon: profilePicture } = message;
    const friendId = parseNumber(message.friendId);
    return getProfileDestination(
      { friendId, teamName, profilePicture, xp: parseNumber(message.friendxp) },
      me,
    );
  }
  return getScreenDestination(message, me);
}
