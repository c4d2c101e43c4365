import { webSite } from '../../core/webSite';
import { getDestination } from './getDestination';
import type { PushData } from './message';

const LONG_ID = '7845123698745000012';
const me = { id: 7, graphqlId: 'chat-7' };
const profileOf = (friendDetails: Record<string, unknown>) => ({
  screen: 'OtherUserProfile',
  params: {
    user_id: friendDetails.friendId,
    src: 'chat',
    myId: 7,
    friendDetails,
    myGraphqlId: 'chat-7',
  },
});
const leagues = (params: object) => ({
  screen: 'Leagues',
  params: { sporttype: 'cricket', matchId: 12, sport_id: 1, activeTab: 'leagues', ...params },
});
const chat: PushData = {
  type: 'chat',
  tag: '7_9',
  userId: '7',
  friendId: '9',
  title: 'Ravi',
  largeIcon: 'ravi.png',
  friendxp: '500',
  myxp: '20',
  profile_photo_small: 'me.png',
  myGraphqlId: 'of somebody',
} as PushData;
const screenData = {
  friendDetailsFriendId: 9,
  friendDetailsTeamName: 'Ravi',
  friendxp: 500,
  myId: 7,
};

test.each<[string, PushData, ReturnType<typeof getDestination>]>([
  ['a match', { match_id: '12' }, leagues({})],
  [
    'a tab of a match',
    { match_id: '12', sport_type: 'football', sport_id: '2', tab: 'joined' },
    leagues({ sporttype: 'football', sport_id: 2, activeTab: 'joined' }),
  ],
  ['a match with a long id', { match_id: LONG_ID }, leagues({ matchId: LONG_ID })],
  ['an unknown tab of a match', { match_id: '12', tab: 'scorecard' }, leagues({})],
  ['an invalid match id', { match_id: '12/../wallet' }, undefined],
  ['a league', { league_code: 'AB12' }, { leagueCode: 'AB12', sport: 'cricket' }],
  [
    'a club',
    { type: 'chat', tag: '55_club' },
    { screen: 'ClubDetail', params: { clubId: 55, notification: false } },
  ],
  [
    'the voice room of a club',
    { tag: '55_club_talk' },
    { screen: 'ClubDetail', params: { clubId: 55, notification: true } },
  ],
  [
    'a private chat',
    chat,
    profileOf({
      friendId: 9,
      teamName: 'Ravi',
      profilePicture: 'ravi.png',
      xp: 500,
    }),
  ],
  [
    'a rival request',
    { category: 'friend_request', screenData: JSON.stringify(screenData) },
    profileOf({ friendId: 9, teamName: 'Ravi', xp: 500 }),
  ],
  [
    'an invitation to a club',
    { ...chat, club_invite: 'true', navigation_url: 'Clubs' },
    { screen: 'Clubs' },
  ],
  [
    'a rival',
    { navigation_url: 'OtherUserProfile', rivalId: '9', userId: '7' },
    profileOf({ friendId: 9 }),
  ],
  [
    'a page of the web site',
    { navigation_url: 'FootballPointSystem' },
    {
      screen: 'StaticWebView',
      params: {
        title: 'Football Points System',
        webUrl: `${webSite}/football-point-system?source=app`,
        from: '',
      },
    },
  ],
  ['nothing', { title: 'Good morning' }, undefined],
])('a tap on a message about %s opens the right screen', (_about, message, expected) => {
  expect(getDestination(message, me)).toEqual(expected);
});
