/*
 * Turns the events of a kabaddi match into timeline entries. Events of unknown kinds are filtered
 * out, the rest are put in order, and each gets a style from its raid, card or substitution. The
 * order and the clock both depend on whether the match is live. The minute is carried from one
 * entry to the next, so the entries must be built in display order.
 */
import { sameId } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { MatchEvent } from '../../../core/records/score';
import { createEndOfMatch, type TimelineEntry, white } from './timelineEntry';

interface EventStyle extends Omit<TimelineEntry, 'text' | 'teamLogo' | 'team' | 'isMajor'> {
  text: (event: MatchEvent) => string;
}

const raids: Record<string, EventStyle> = {
  successful: {
    picture: 'successful_raid',
    colour: '#26D931',
    title: 'Successful Raid',
    text: ({ point_home = 0, point_away = 0, raider_name: raider = '' }) =>
      `${10 * (point_away + point_home)} Points - ${raider} made a successful Raid `,
  },
  unsuccessful: {
    picture: 'unsuccessful_raid',
    colour: '#FF5456',
    title: 'Unsuccessful Raid',
    text: ({ raider_name: raider = '', defender_name: defender }) =>
      defender
        ? `${raider} has been tackled by ${defender}`
        : `${raider} made an unsuccessful raid`,
  },
  empty: {
    picture: 'empty_raid',
    colour: '#FFBB3E',
    title: 'Empty Raid',
    text: ({ raider_name: raider = '' }) => `${raider} made an empty raid`,
  },
};

const substitution: EventStyle = {
  picture: 'substitution',
  colour: '#8BFFF1',
  title: 'Substitution',
  text: ({ player_out_name: off = '', player_in_name: on = '' }) =>
    ` ${off} has been substituted by ${on}`,
};

const createCard = (picture: EventStyle['picture'], title: string): EventStyle => ({
  picture,
  colour: white,
  title,
  text: ({ player_name: player = '' }) => `${player} got ${title}`,
});
const cards: Record<string, EventStyle> = {
  green: createCard('green_card', 'Green Card'),
  yellow: createCard('yellow_card', 'Yellow Card'),
  red: createCard('red_card', 'Red Card'),
};

/**
 * Used for a card whose colour is not in the table, for example. Its row still shows the minute
 * and the server's comment.
 */
const unknownEvent: EventStyle = { colour: white, title: '', text: () => '' };

/** A raid event may also contain a card or a substitution. The row then combines both. */
function getEventStyle({
  raid_event = '',
  event_type: type,
  card: colour = '',
}: MatchEvent): EventStyle {
  const raid = raids[raid_event];
  const other = type === 'substitution' ? substitution : type === 'card' && cards[colour];
  // With just one of the two, its style is used unchanged.
  if (!raid || !other) return raid || other || unknownEvent;
  // An empty raid with a red card gets the raid's picture and text, but the card's colour and
  // title. For a successful raid the title would stay 'Successful Raid'.
  return {
    picture: (type === 'substitution' ? other : raid).picture,
    colour: other.colour,
    title: (raid === raids.empty ? other : raid).title,
    text: raid.text,
  };
}

const knownEvents = new Set([...Object.keys(raids), 'substitution', 'card']);

/**
 * Latest event first. During the match, the server lists the events in order of play. Afterwards,
 * each half starts with its latest event.
 */
export function getKabaddiTimeline(match: MatchData): TimelineEntry[] {
  const { t1_name, t2_name, matchDetails: details = {} } = match;
  const { team1_id, team2_id, match_info_match_info: info = {} } = details;
  const isLive = info.status_str === 'live';
  // A non-empty `raid_event` takes precedence: if it is unknown, the event is dropped even if its
  // `event_type` is known.
  const events = (details.events ?? []).filter(({ raid_event: raid, event_type: type }) =>
    knownEvents.has(raid || type || ''),
  );
  const getHalf = (half: number) => events.filter(({ game_state: state }) => state === half);
  // Events outside halves 1 and 2 appear in the live list but not in the other one.
  const sorted = isLive ? [...events].reverse() : [...getHalf(2), ...getHalf(1)];

  const getTeam = ({ raiding_team_name: raiders, team_id: id }: MatchEvent) => {
    // Either the raiders' name or the team ID is enough. Team 1 is tested first, so it wins if the
    // two disagree. The `raiders &&` check keeps two missing names from matching.
    if ((raiders && raiders === t1_name) || sameId(id, team1_id))
      return { teamLogo: match.t1_image, team: match.t1_short_name };
    if ((raiders && raiders === t2_name) || sameId(id, team2_id))
      return { teamLogo: match.t2_image, team: match.t2_short_name };
  };
  // An event without a half keeps the minute of the entry above it, or 0 if it is the first.
  let minute = 0;
  const entries = sorted.map((event): TimelineEntry => {
    // `parseInt` drops the seconds. At '07:30' a live match gives |7 - 20| = 13, or 33 in the
    // second half. After the match the same time gives 7, or 27.
    const { game_state: half, event_time: time = '', comment = '' } = event;
    // During the match, `event_time` counts down from 20 minutes.
    const minutesPlayed = Math.abs((Number.parseInt(time, 10) || 0) - (isLive ? 20 : 0));
    if (half === 1) minute = minutesPlayed;
    if (half === 2) minute = 20 + minutesPlayed;
    const style = getEventStyle(event);
    const title = `${minute}' - ${style.title}`;
    return { ...style, title, text: comment + style.text(event), ...getTeam(event) };
  });
  return Number(info.status) === 2
    ? [createEndOfMatch(info.result?.text ?? ''), ...entries]
    : entries;
}
