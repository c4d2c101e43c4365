/*
 * Derives profile data from the world on each call and stores none of it. `statsOf` combines the
 * matches a user has joined, the winnings in the ledger and the earlier history in
 * `matchesBefore`. `ownStats` renames its result, and `publicProfile` embeds it for both the
 * viewer and the viewed user. `ownProfile` and `rivalProfile` then add the private details or the
 * relation to the viewer. Ledger amounts are divided by 100 before they are returned.
 */
import type { ProfileStats } from '../../src/core/records/profileStats';
import type { RivalBattle, RivalProfile, SocialProfile } from '../../src/core/records/social';
import type { UserStats } from '../../src/core/records/user';
import { bestPoints } from '../matches/leaderboards';
import { xpOfLevel } from '../users/levels';
import type { User } from '../users/users';
import type { World } from '../world';
import { rewardOf } from './levelRewards';

/**
 * `joined` is keyed by the `User` object itself, so a copy of the user would match nothing.
 */
const matchesOf = ({ matches }: World, user: User) =>
  matches.matches.filter(({ joined }) => joined.has(user));

const winsOf = ({ ledger }: World, user: User) =>
  ledger.postings(user.id).filter(({ transaction_type }) => transaction_type === 'Won');

/**
 * History from `matchesBefore` is added at fixed rates: 3 battles per match and one series per 15
 * matches. With 31 earlier matches and none since, that gives 93 battles, 31 matches and 2 series.
 * The `!` after `joined.get(user)` holds because `matchesOf` has kept only matches that contain
 * the user. Squad battles are likewise counted only in those joined matches.
 */
function statsOf(world: World, user: User) {
  const matches = matchesOf(world, user);
  const { matchesBefore: before } = user;
  // Postings without a change of winnings count as 0. A sum of 12550 becomes 125.5 in the result.
  const won = winsOf(world, user).reduce((sum, { changes }) => sum + (changes.winnings ?? 0), 0);
  return {
    level: user.level,
    xp_earned: user.xp,
    battles_joined: matches.reduce((sum, { joined }) => sum + joined.get(user)!.size, 3 * before),
    matches_played: matches.length + before,
    series_played:
      new Set(matches.map(({ record }) => record.event_name)).size + Math.floor(before / 15),
    squad_battles_created: matches
      .flatMap(({ leagues }) => leagues)
      .filter(({ isOfficial, record }) => !isOfficial && record.user_id === user.id).length,
    total_winnings: won / 100,
  };
}

/** The same data for the user's own statistics page. */
export function ownStats(world: World, user: User): UserStats {
  // The two values taken out are sent under other names. `squad_battles_won` counts the 'Won'
  // postings, while `money_earned` is their sum.
  const { battles_joined, total_winnings, ...stats } = statsOf(world, user);
  return {
    stats: {
      joined_leagues: battles_joined,
      squad_battles_won: winsOf(world, user).length,
      squad_battles_created: stats.squad_battles_created,
      money_earned: total_winnings,
      matches_played: stats.matches_played,
      series_played: stats.series_played,
    },
    rewards: [],
  };
}

/** Matches that both users have played, newest first. */
const battlesOf = (world: World, user: User, friend: User): RivalBattle[] =>
  matchesOf(world, friend)
    .filter(({ joined, isUpcoming }) => !isUpcoming && joined.has(user))
    .sort((a, b) => b.startsAt - a.startsAt)
    .slice(0, 10)
    .map((match) => ({
      event_name: match.record.event_name,
      team1_name: match.record.t1_short_name,
      team1_image: match.record.t1_image,
      team2_name: match.record.t2_short_name,
      team2_image: match.record.t2_image,
      friend_points: bestPoints(match, friend),
      user_points: bestPoints(match, user),
    }));

/** All bonuses that the user has received, newest first. */
export const bonusesOf = (world: World, user: User) =>
  world.ledger
    .postings(user.id)
    .filter(({ transaction_type, changes }) => transaction_type === 'Bonus' && changes.bonus)
    .map(({ changes, details, dates }) => ({
      amount: (changes.bonus ?? 0) / 100,
      // Bonuses from a club have the status "Success".
      description: details.transaction_status?.replace('Success', 'Club Bonus') ?? 'Bonus',
      updatedAt: dates.updatedAt,
    }))
    .reverse();

/**
 * For a user at level 4, the XP bounds are those of levels 4 and 5, and the reward is looked up
 * for level 5. `stats` is keyed by id, so when users view their own profile the two keys coincide
 * and one entry remains.
 */
const publicProfile = (world: World, viewer: User, user: User) => ({
  id: user.id,
  team_name: user.teamName,
  profile_photo_small: user.photo,
  profile_photo_large: user.photo,
  level: user.level,
  xp_earned: user.xp,
  xp_for_last_level: xpOfLevel(user.level),
  xp_for_next_level: xpOfLevel(user.level + 1),
  reward_for_this_level: rewardOf(user.level + 1),
  match_played: matchesOf(world, user).length + user.matchesBefore,
  stats: { [user.id]: statsOf(world, user), [viewer.id]: statsOf(world, viewer) },
});

/** Contains the fields for three screens. */
export function ownProfile(world: World, user: User) {
  // `is_pan_uploaded` depends only on whether a PAN status exists, whatever it says.
  const { details } = user;
  const { goals, checkins } = world.social;
  return {
    ...publicProfile(world, user, user),
    tasks: goals.tasksOf(user),
    seasonProgress: goals.seasonOf(user).season_progress,
    total_rewards_earned: bonusesOf(world, user).reduce((sum, { amount }) => sum + amount, 0),
    profile_created_date: new Date(user.joinedAt).toISOString(),
    gst_regulation_enabled: world.settings.gst,
    daily_checkin: checkins.stateOf(user),
    email: details.email,
    mobile_number: user.mobileNumber,
    aadhar_status: details.aadhar_status ?? null,
    is_pan_uploaded: details.pan_status !== undefined,
    pan_status: details.pan_status ?? null,
    pan_name: details.pan_name,
    pan_number: details.pan_number,
    pan_dob: details.pan_dob,
  } satisfies SocialProfile & ProfileStats & Record<string, unknown>;
}

/** Another user's profile, with the relation to the viewer. */
export function rivalProfile(world: World, viewer: User, user: User): RivalProfile & ProfileStats {
  // Undefined when there is no request between the two or the rivalry was removed. `user` is the
  // owner of the profile, so `is_request_sent_by_user` means that the viewer has a request to
  // answer.
  const relation = world.social.rivals.between(viewer, user);
  return {
    ...publicProfile(world, viewer, user),
    friend_status: relation?.status ?? null,
    is_friend: relation?.status === 'Accepted',
    is_request_sent_by_user: relation?.status === 'Pending' && relation.from === user,
    matches: battlesOf(world, viewer, user),
  };
}
