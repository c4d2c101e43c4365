import { createSandbox } from '../sandbox/server';
import { player } from '../sandbox/users/people';
import { ratio, timed } from './ratio';

/** The sandbox's largest answers: its own work on them against writing the same answer as JSON. */
export async function bench(): Promise<void> {
  const sandbox = createSandbox({ startsAt: Date.parse('2026-03-14T09:00:00Z') });
  const { app, world } = sandbox;
  let begun = 0;
  let took = 0;
  app.addHook('preValidation', async () => {
    begun = performance.now();
  });
  app.addHook('onSend', async () => {
    took = performance.now() - begun;
  });

  const asha = world.users.withNumber(player)!;
  const headers = { 'x-access-token': world.sessions.open(asha.id).accesstoken };
  const match = world.matches.matches.find((other) => other.joined.has(asha))!;
  const addresses = [
    '/match/matches/upcoming-matches',
    `/match/leagues?match_id=${match.id}`,
    `/match/leagues/myleagues?match_id=${match.id}`,
    `/match/squad/players?match_id=${match.id}`,
    '/user/wallet/gettransaction',
  ];
  for (const url of addresses) {
    const { body, statusCode } = await app.inject({ url, headers });
    if (statusCode !== 200) throw new Error(`${url} answers ${statusCode}: ${body}`);
    const answer: unknown = JSON.parse(body);
    const figure = await ratio(
      async () => {
        await app.inject({ url, headers });
        return took;
      },
      () => timed(() => JSON.stringify(answer)),
    );
    const size = `${Math.round(body.length / 1024)} kB`;
    console.log(`  ${url.padEnd(42)} ${size.padStart(6)}  ${figure.toFixed(1)} × JSON.stringify`);
  }
  await sandbox.close();
}
