import type { MatchStatus } from '../../../core/records/match';
import type { ClubChatSummary } from '../../../core/records/social';
import { formatClubMessage, summarizeClubChat } from './summarizeClubChat';

const at = (minute: number) => `2026-05-01T10:${minute}:00.000Z`;
const room = {
  participants: [
    { userId: 4, unread: 9 },
    { userId: 7, unread: 3 },
  ],
  getAllrecentMessages: { content: 'Ojas: Hi', type: 'text', createdAt: at(30) },
};
const challenge = (minute: number, match_status: MatchStatus = 'upcoming') => ({
  last_invited_at: at(minute),
  match_status,
  match_name: `KNC vs SNS ${minute}`,
  invited_by: [{ team_name: 'First' }, { team_name: 'Latest' }],
});

test.each<[string, ReturnType<typeof challenge>[], ClubChatSummary, string, number]>([
  ['the last message', [], {}, 'Ojas: Hi', 3],
  [
    'no older or completed challenges',
    [challenge(20), challenge(50, 'completed')],
    {},
    'Ojas: Hi',
    3,
  ],
  [
    'the newest challenge',
    [challenge(40), challenge(50), challenge(45)],
    {},
    'Latest: Beat me in KNC vs SNS 50?',
    3,
  ],
  ['no unread messages after it was opened', [], { createdAt: at(30), unread: 0 }, 'Ojas: Hi', 0],
  ['unread messages that are newer', [], { createdAt: at(29), unread: 0 }, 'Ojas: Hi', 3],
])('the club chat shows %s', (_case, invitedLeagues, previous, message, unread) => {
  expect(summarizeClubChat(room, '7', { invitedLeagues }, previous)).toMatchObject({
    message,
    unread,
  });
});

test.each([
  ['Ojas: See you at 7:30', 'text', 'Ojas: See you at 7:30'],
  ['Ojas: https://gifs.example/a.gif||b', '', 'Ojas: GIF'],
  ['Ojas: http://localhost/a.gif||b', 'gif', 'Ojas: GIF'],
  ['https://gifs.example/a.gif', 'gif', 'GIF'],
  ['https://videos.example/7', 'text', 'https://videos.example/7'],
  ['Look: https://videos.example/7', 'text', 'Look: https://videos.example/7'],
  ['Welcome', 'text', 'Welcome'],
])('the message "%s" of type "%s" is shown as "%s"', (message, type, line) => {
  expect(formatClubMessage({ message, type })).toBe(line);
});
