/*
 * Starts the sandbox server from the command line and prints where it answers and which number to
 * sign in with.
 */
import { parseArgs } from 'node:util';
import { createSandbox } from './server';
import { testUserNumber } from './users/people';

const { values } = parseArgs({ options: { port: { type: 'string' }, seed: { type: 'string' } } });
/**
 * The `--port` option wins over the `PORT` variable, and 4100 applies if neither is set.
 */
const port = Number(values.port ?? process.env.PORT ?? 4100);

createSandbox({ seed: values.seed, log: console.log })
  .listen(port)
  .then(
    (url) => console.log(`The sandbox answers at ${url}. Sign in as ${testUserNumber}.`),
    (error: Error) => {
      console.error(error.message);
      // Sets the code without calling `process.exit`, so pending output can still be written.
      process.exitCode = 1;
    },
  );
