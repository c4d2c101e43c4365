import { createSandbox } from '../sandbox/server';
import { testUserNumber } from '../sandbox/users/people';
import { measureRatio, measureTime, report } from './measureRatio';

/**
 * Compares the time for the largest responses of the sandbox to writing the same objects as JSON.
 */
export async function bench(): Promise<void> {
  const sandbox = createSandbox({ startsAt: Date.parse('2026-03-14T09:00:00Z') });
  const { app, world } = sandbox;
  let startTime = 0;
  let duration = 0;
  let response: unknown;
  app.addHook('preValidation', (_request, _reply, done) => {
    startTime = performance.now();
    done();
  });
  app.addHook('preSerialization', (_request, _reply, records, done) => {
    response = records;
    done(null, records);
  });
  app.addHook('onSend', (_request, _reply, _text, done) => {
    duration = performance.now() - startTime;
    done();
  });

  const asha = world.users.withNumber(testUserNumber)!;
  const headers = { 'x-access-token': world.sessions.open(asha.id).accesstoken };
  const { matches } = world.matches;
  const match = matches.find((other) => other.joined.has(asha))!;
  const largest = match.leagues.toSorted((a, b) => b.entries.length - a.entries.length)[0]!;
  // After the start of a match, it has no open leagues.
  const upcoming = matches.find(({ record }) => record.match_status === 'upcoming')!;
  const offered = [...upcoming.leagues];
  for (let index = 0; upcoming.leagues.length < 500; index++) {
    world.matches.openLeague(upcoming, structuredClone(offered[index % offered.length]!.record));
  }
  const { players } = match;
  Object.assign(match, { players: [...players, ...players].slice(0, 60) });
  for (let index = 0; index < 100; index++) {
    world.ledger.credit(asha.id, 'deposited', 500, { transaction_type: 'Deposited' });
  }

  const cases: [name: string, url: string][] = [
    ['500 leagues', `/match/leagues?match_id=${upcoming.id}`],
    ['60 players', `/match/squad/players?match_id=${match.id}`],
    ['page of standings', `/match/leagues/${largest.record.id}/squads?limit=50`],
    ['page of the wallet history', '/user/wallet/gettransaction'],
  ];
  for (const [name, url] of cases) {
    const { body, statusCode } = await app.inject({ url, headers });
    if (statusCode !== 200) throw new Error(`${url} answers ${statusCode}: ${body}`);
    const figure = await measureRatio(
      async () => {
        await app.inject({ url, headers });
        return duration;
      },
      () => measureTime(() => JSON.stringify(response)),
      body.length > 100_000 ? 200 : 1000,
    );
    report(`${name}, ${Math.round(body.length / 1024)} kB`, figure, '× JSON.stringify', 3);
  }
  await sandbox.close();
}
