import type { Page } from 'playwright-core';
import type { LiveMatch } from '../sandbox/matches/match';
import type { MatchPlayer } from '../sandbox/matches/players';
import { pickSquad } from '../sandbox/matches/squadRules';
import type { Sandbox } from '../sandbox/server';
import { getSportRules } from '../src/componentsv2/squad/rules/sportRules';
import { button } from './signInSteps';

export const countWithSame = (players: MatchPlayer[], one: MatchPlayer, key: 'role' | 'team_id') =>
  players.filter((player) => player[key] === one[key]).length;

/**
 * Returns the players of a valid squad. With impact players, four of them are from the same team.
 */
export function choosePicks(
  { world }: Sandbox,
  { plan, players, record }: LiveMatch,
): MatchPlayer[] {
  for (let index = 0; ; index++) {
    const { players: picks, superSub } = pickSquad(plan, players, world.random(`flow ${index}`));
    if (!record.impact_player_enabled || !superSub) return picks;
    const all = [...picks, superSub];
    if (all.some((pick) => countWithSame(all, pick, 'team_id') === 4)) return all;
  }
}

/** Selects the players on the tabs of their roles. */
export async function pickPlayers(
  page: Page,
  match: LiveMatch,
  picks: MatchPlayer[],
): Promise<void> {
  for (const { role, title } of getSportRules(match.record.sport_id).roles) {
    await page.getByRole('tab', { name: title }).click();
    for (const { name } of picks.filter((player) => player.role === role)) {
      await page.getByRole('button', { name }).click();
    }
  }
}

export const chooseRole = (page: Page, role: string, { name }: MatchPlayer) =>
  page.getByRole('radio', { name: `${role}: ${name}`, exact: true }).click();

/** The squad builder closes when the squad is saved. */
export async function saveSquad(page: Page): Promise<void> {
  await button(page, 'save squad').click();
  await button(page, 'save squad').waitFor({ state: 'detached' });
}

/** Starts on the page of the match. */
export async function createSquad(
  page: Page,
  sandbox: Sandbox,
  match: LiveMatch,
): Promise<MatchPlayer[]> {
  await button(page, 'pick squad').click();
  const picks = choosePicks(sandbox, match);
  await pickPlayers(page, match, picks);
  await button(page, 'Proceed').click();
  await chooseRole(page, 'Captain', picks[0]!);
  await chooseRole(page, 'Vice-captain', picks[1]!);
  await saveSquad(page);
  return picks;
}
