/*
 * Turns the events of a football match into timeline entries. The event type selects a style from
 * a table, which supplies the picture, colour, title and a function for the text. The main
 * function then adds the minute, the server's comment and the team, and puts a closing entry on
 * top once the match is completed.
 */
import { sameId } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import type { MatchEvent } from '../../../core/records/score';
import { createEndOfMatch, type TimelineEntry, white } from './timelineEntry';

interface EventStyle extends Omit<TimelineEntry, 'text' | 'teamLogo' | 'team'> {
  text: (event: MatchEvent) => string;
}

/**
 * An absent helper or result leaves its surrounding spaces in place, so a bare goal text ends in
 * five spaces.
 */
function getGoalText({
  player_name: scorer = '',
  related_player_name: helper,
  result,
}: MatchEvent) {
  const assist = helper ? `assisted by  ${helper}` : '';
  const score = result ? `and the result is ${result}` : '';
  return `GOAL!! ${scorer} scored the goal  ${assist} ${score}  `;
}

const eventStyles: Record<string, EventStyle> = {
  corner: {
    picture: 'corner',
    colour: '#FF63B3',
    title: ' Corner',
    text: () => ' of the match',
  },
  yellowcard: {
    picture: 'yellow_card',
    colour: white,
    title: 'Yellow Card',
    text: ({ player_name: player = '' }) => `BAD!! Its an yellow card for ${player}`,
  },
  redcard: {
    picture: 'red_card',
    colour: white,
    title: 'Red Card',
    text: ({ player_name: player = '' }) => `Its a red card for the player ${player}`,
  },
  penalty: {
    picture: 'penalty',
    colour: '#36BCA5',
    title: 'Penalty',
    text: ({ player_name: player = '' }) => `Penalty kick given to ${player}`,
  },
  substitution: {
    picture: 'substitution',
    colour: '#6FEDD7',
    title: 'Substitution',
    text: ({ player_name: off = '', related_player_name: on = '' }) =>
      `Subs ${off} has been substituted by ${on}`,
  },
  goal: {
    picture: 'goal',
    colour: '#00CE22',
    title: 'GOAL',
    text: getGoalText,
    isMajor: true,
  },
  'own-goal': {
    picture: 'own_goal',
    colour: '#DA572F',
    title: 'OWN GOAL',
    text: ({ player_name: player = '' }) => `${player} scored goal on their own side`,
    isMajor: true,
  },
};

/** Latest event first. */
export function getFootballTimeline(match: MatchData): TimelineEntry[] {
  const { matchStatus, matchDetails: details, team1Id, team2Id } = match;
  if (!details) return [];
  // The event's `team_name` is compared with team IDs, so it is expected to hold an ID. For an
  // unknown team the result is undefined, which adds nothing when spread.
  const getTeam = (id: MatchEvent['team_name']) => {
    if (sameId(id, team1Id)) return { teamLogo: match.t1_image, team: match.t1_short_name };
    if (sameId(id, team2Id)) return { teamLogo: match.t2_image, team: match.t2_short_name };
  };
  const entries = (details.events ?? []).flatMap((event) => {
    const { type = '', minute = '', comment = '', team_name: teamId } = event;
    const style = eventStyles[type];
    // Types without a style, such as 'shot', are left out of the timeline.
    if (!style) return [];
    // The minute may be text: '90+1' gives "90+1' - Substitution".
    const title = `${minute}' - ${style.title}`;
    // `title` and `text` must follow the spread, because they replace the style's plain title and
    // its text function. The comment is joined without a separator.
    return [{ ...style, title, text: comment + style.text(event), ...getTeam(teamId) }];
  });
  // Reversing in place leaves the store's events alone, since `flatMap` has created a new array.
  entries.reverse();
  if (matchStatus !== 'completed') return entries;
  const { team1_goals: goals1 = '', team2_goals: goals2 = '' } = details;
  return [
    createEndOfMatch(`Its the end of the match and the result is ${goals1} - ${goals2}`),
    ...entries,
  ];
}
