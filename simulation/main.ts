import { prepareDevices } from './device';
import { type Evening, invent, relive } from './evening';
import { shorten } from './shorten';

/*
 * npx tsx simulation/main.ts                   100 evenings each with a good and a bad connection
 * EVENINGS=1000 SEED=7 npx tsx simulation/main.ts   more of them, beginning with another one
 * npx tsx simulation/main.ts < story.txt       the steps of one evening
 */

const tell = ({ steps, complaints }: Evening) =>
  console.log(`\n${steps.join('\n')}\n=> ${complaints.join('\n=> ') || 'nothing to complain about'}`);

/** Stories with the same words have the same cause, whatever their devices and times. */
const causeOf = ({ steps }: Evening) =>
  steps
    .map((step) => step.replace(/^\w+: /, '').replace(/\d+/g, '#').replace(/the (film|series|daily show)|day #|S# E#/, '…'))
    .join(' | ');

async function inventAll(isBad: boolean) {
  const count = Number(process.env.EVENINGS ?? 100);
  const first = Number(process.env.SEED ?? 1);
  const causes = new Map<string, Evening[]>();
  const began = performance.now();
  let wrong = 0;
  let took = 0;
  for (let seed = first; seed < first + count; seed += 1) {
    const start = performance.now();
    const evening = await invent(seed, isBad);
    took += performance.now() - start;
    if (evening.complaints.length === 0) continue;
    wrong += 1;
    if (wrong > Number(process.env.STORIES ?? 20)) continue;
    const short = await shorten(evening);
    causes.set(causeOf(short), [...(causes.get(causeOf(short)) ?? []), short]);
  }
  console.log(`\n== ${isBad ? 'Bad' : 'Good'} connection: ${wrong} of ${count} evenings are wrong (${Math.round(took / count)} ms each, ${Math.round((performance.now() - began) / 1000)} s)`);
  for (const evenings of [...causes.values()].sort((one, other) => other.length - one.length)) {
    console.log(`\n${evenings.length} times:`);
    tell(evenings[0] as Evening);
  }
}

async function run() {
  await prepareDevices();
  if (!process.stdin.isTTY && process.env.STORY) {
    tell(await relive(process.env.STORY.split('\n').filter(Boolean)));
    return;
  }
  await inventAll(false);
  await inventAll(true);
}

run().catch((failure) => {
  console.error(failure);
  process.exitCode = 1;
});
