/*
 * Builds kabaddi timeline entries in three passes: select the events that have a known kind,
 * arrange them for display, then map each to its picture, colour, title and text. The kind comes
 * from lookup tables for raids and cards, with a fallback for the rest. Arrangement and minutes
 * follow the live flag in the match info, not the `matchStatus` field. One `minute` variable is
 * shared by the whole mapping, so that step relies on the arranged order.
 */
import { sameId } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { MatchEvent } from '../../../core/records/score';
import { endOfMatch, type TimelineEntry, white } from './timelineEntry';

interface Kind extends Omit<TimelineEntry, 'text' | 'crest' | 'isMajor'> {
  text: (event: MatchEvent) => string;
}

const raids: Record<string, Kind> = {
  successful: {
    picture: 'successful_raid',
    colour: '#26D931',
    title: 'Successful Raid',
    // The home and away points are added and multiplied by ten, so 2 and 0 read '20 Points'.
    // Missing points count as 0.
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

const substitution: Kind = {
  picture: 'substitution',
  colour: '#8BFFF1',
  title: 'Substitution',
  text: ({ player_out_name: off = '', player_in_name: on = '' }) =>
    ` ${off} has been substituted by ${on}`,
};

const card = (picture: Kind['picture'], title: string): Kind => ({
  picture,
  colour: white,
  title,
  text: ({ player_name: player = '' }) => `${player} got ${title}`,
});
const cards: Record<string, Kind> = {
  green: card('green_card', 'Green Card'),
  yellow: card('yellow_card', 'Yellow Card'),
  red: card('red_card', 'Red Card'),
};

/**
 * Keeps an event with an unlisted card colour in the list, where its text is the comment alone.
 */
const unknown: Kind = { colour: white, title: '', text: () => '' };

/** A raid may bring a card or new players: then each part of its line tells of one of the two. */
function kindOf({ raid_event = '', event_type: type, card: colour = '' }: MatchEvent): Kind {
  const raid = raids[raid_event];
  // Ends up false or undefined if the event brings neither a substitution nor a known card, so the
  // next line can fall through with `||`.
  const other = type === 'substitution' ? substitution : type === 'card' && cards[colour];
  if (!raid || !other) return raid || other || unknown;
  // A successful raid with a substitution takes the substitution's picture and colour but keeps
  // the raid's title and text. If the raid was empty, the title is 'Substitution' as well.
  return {
    picture: (type === 'substitution' ? other : raid).picture,
    colour: other.colour,
    title: (raid === raids.empty ? other : raid).title,
    text: raid.text,
  };
}

const told = new Set([...Object.keys(raids), 'substitution', 'card']);

/** What happened in a kabaddi match: the newest first, and after its end the second half before the first. */
export function kabaddiTimeline(match: MatchData): TimelineEntry[] {
  const { t1_name, t2_name, t1_image, t2_image, matchDetails: details = {} } = match;
  const { team1_id, team2_id, match_info_match_info: info = {} } = details;
  const isLive = info.status_str === 'live';
  // `event_type` is consulted just when `raid_event` is missing or empty.
  const events = (details.events ?? []).filter(({ raid_event: raid, event_type: type }) =>
    told.has(raid || type || ''),
  );
  // Filtering keeps the order within a half. If the match is not live, events with another
  // `game_state` fall out here.
  const ofHalf = (half: number) => events.filter(({ game_state: state }) => state === half);
  const inOrder = isLive ? [...events].reverse() : [...ofHalf(2), ...ofHalf(1)];

  const crestOf = ({ raiding_team_name: raiders, team_id: team }: MatchEvent) => {
    // Requiring a non-empty raiders' name stops an event without one from matching a match without
    // team names.
    if ((raiders && raiders === t1_name) || sameId(team, team1_id)) return t1_image;
    return (raiders && raiders === t2_name) || sameId(team, team2_id) ? t2_image : undefined;
  };
  // Declared outside the mapping so that an event without a half can reuse the minute of the
  // previous entry.
  let minute = 0;
  const entries = inOrder.map((event): TimelineEntry => {
    const { game_state: half, event_time: time = '', comment = '' } = event;
    // The clock of a half counts down as long as the match is on.
    const played = Math.abs((Number.parseInt(time, 10) || 0) - (isLive ? 20 : 0));
    if (half === 1) minute = played;
    if (half === 2) minute = 20 + played;
    const kind = kindOf(event);
    const title = `${minute}' - ${kind.title}`;
    return { ...kind, title, text: comment + kind.text(event), crest: crestOf(event) };
  });
  // `Number` lets the status arrive as 2 or '2'. A missing result text becomes an empty one.
  return Number(info.status) === 2 ? [endOfMatch(info.result?.text ?? ''), ...entries] : entries;
}
