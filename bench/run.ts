import { readdirSync } from 'node:fs';

/** `npm run bench` runs all benchmarks, `npm run bench sandbox` a single one. */
async function run([only = '']: string[]): Promise<void> {
  const files = readdirSync(__dirname).filter((name) => name.endsWith('.bench.ts'));
  for (const file of files.filter((name) => name.startsWith(only))) {
    console.log(`\n${file.replace('.bench.ts', '')}`);
    const { bench } = (await import(`./${file}`)) as { bench: () => Promise<void> };
    await bench();
  }
}

void run(process.argv.slice(2));
