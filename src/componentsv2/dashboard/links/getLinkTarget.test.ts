import { getLinkTarget, type LinkTarget } from './getLinkTarget';

const league = (params: object): LinkTarget => ({
  screen: 'Leagues',
  params: { sporttype: 'cricket', matchId: '123', sport_id: '2', ...params },
});

test.each<[string, LinkTarget]>([
  ['https://z.example/join?c=AB12&x=1', { leagueCode: 'AB12' }],
  ['https://z.example/join?src=app', { leagueCode: 'app' }],
  ['https://z.example/join?c=&x=1', { leagueCode: '' }],
  ['https://z.example/?token=abc', 'nothing'],
  ['https://z.example/a/b/wallet?token=', 'unknown'],
  ['https://z.example/a/b/wallet/?token=', { screen: 'Wallet' }],
  ['https://z.example/a/b/123/SuperStar/2?from=mail', { matchId: '123', sportId: '2' }],
  ['https://z.example/a/b/123/SuperStar_key/2', league({ activeTab: 'academy' })],
  ['https://z.example/a/b/123/bossleague/2', league({ activeTab: 'bossleague' })],
  ['https://z.example/a/b/..%2Fwallet/SuperStar/2', 'unknown'],
  ['https://z.example/a/b/cricket/matches', { screen: 'MatchesList' }],
  ['https://z.example/a/b/profile?sporttype=cricket', { screen: 'MyProfile' }],
  ['app://open?url=https://z.example/a/b/streaks', { screen: 'Streaks' }],
  ['https://z.example/a/b/Wallet', 'unknown'],
  ['https://z.example/survey/77', { survey: '77' }],
  ['https://z.example/refer?ref=Asha&post=9', { referral: 'Asha', post: '9' }],
  ['https://z.example/refer?ref=Asha', 'unknown'],
])('returns the target of %s', (url, expected) => {
  expect(getLinkTarget(url)).toEqual(expected);
});
