import type { LiveMatch } from '../../matches/match';
import { minute } from '../../time';
import type { World } from '../../world';
import type { Chat, NewMessage } from './chat';
import { lobbyRoomId } from './rooms';

/** In ms, between two comments on a match. */
const commentInterval = 20_000;

/** What the coach has posted about a match. */
interface CoachState {
  isOver: boolean;
  wickets: number;
  at: number;
}

/** Posts of the coach: toss, lineups, scores of cricket matches, and results. */
export class Lobbies {
  private readonly states = new Map<LiveMatch, CoachState>();

  constructor(
    private readonly world: World,
    private readonly chat: Chat,
  ) {}

  /** Adds one post of each type that doesn't depend on the match. */
  postIntroduction(match: LiveMatch, now: number): void {
    const sport = match.sport.charAt(0).toUpperCase() + match.sport.slice(1);
    const page = `${this.world.url}/site/${match.sport}-point-system$$${sport} Points System`;
    const picture = (name: string) => this.world.file(`lobby/${name}.png`);
    const posts: Partial<NewMessage>[] = [
      {
        feed_type: 'offers',
        content: 'Add ₹100 today and get ₹20 on top.',
        chatId: picture('offer'),
      },
      { feed_type: 'url', content: 'How do players earn points? Read it here.', replyTo: page },
      { feed_type: 'navigation', content: 'Who is on top this week?', replyTo: 'Leaderboard' },
      {
        feed_type: 'video',
        content: 'The captains before the toss.',
        chatId: picture('captains'),
        replyTo: this.world.file('videos/captains.webm'),
      },
    ];
    posts.forEach((post, index) => {
      const createdAt = new Date(now - (9 - 2 * index) * minute).toISOString();
      const commentryChatId = post.chatId ? lobbyRoomId(match) : null;
      this.post(match, { ...post, commentryChatId, createdAt });
    });
  }

  catchUp(): void {
    for (const match of this.world.matches.matches) {
      if (!match.record.playing_xi_added) continue;
      const isOver = match.record.match_status === 'completed';
      let state = this.states.get(match);
      if (!state) {
        this.states.set(match, (state = { isOver, wickets: 0, at: 0 }));
        if (!isOver) this.postLineups(match);
      }
      if (isOver && !state.isOver) this.post(match, { content: match.details.description });
      state.isOver = isOver;
      if (match.record.match_status === 'ongoing') this.comment(match, state);
    }
  }

  private post(match: LiveMatch, post: Partial<NewMessage>): void {
    const content = 'Follow the match here.';
    const room = this.chat.openRoom(lobbyRoomId(match));
    room.add({ senderId: 0, type: 'feed', feed_type: 'result', content, ...post });
  }

  private postLineups(match: LiveMatch): void {
    const { toss_details: toss, t1_short_name, t2_short_name, team_a_id } = match.record;
    const createdAt = new Date(match.startsAt - 45 * minute).toISOString();
    if (toss) {
      const winner = toss.team === team_a_id ? t1_short_name : t2_short_name;
      const choice = toss.decision === 'Batting' ? 'bat' : 'field';
      const content = `${winner} won the toss and chose to ${choice}.`;
      this.post(match, { feed_type: 'toss', content, createdAt });
    }
    const content = 'The lineups are out! Check your squads.';
    this.post(match, { feed_type: 'playing_xi', content, createdAt });
  }

  private comment(match: LiveMatch, state: CoachState): void {
    const now = this.world.now();
    if (match.sport !== 'cricket' || now - state.at < commentInterval) return;
    const { innings1, innings2, innings3, innings4 } = match.details;
    const played = [innings1, innings2, innings3, innings4].filter(
      (innings) => innings?.batting_stats?.length,
    );
    const innings = played.at(-1);
    if (!innings) return;
    const wickets = played.reduce((sum, one) => sum + (one?.wkts ?? 0), 0);
    const isWicket = state.at > 0 && wickets > state.wickets;
    Object.assign(state, { wickets, at: now });
    const { t1_short_name, t1_image, t2_image } = match.record;
    this.post(match, {
      feed_type: 'commentry',
      chatId: `${innings.overs}&${isWicket ? 'wicket' : 'runs'}`,
      commentryChatId: lobbyRoomId(match),
      replyTo: (innings.team_name === t1_short_name ? t1_image : t2_image) ?? null,
      content: `${isWicket ? 'Wicket! ' : ''}${innings.team_name} ${innings.score}/${innings.wkts}`,
    });
  }
}
