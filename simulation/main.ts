/*
 * Runs simulated evenings from the command line and prints how they went. The first argument
 * chooses between replaying the known stories, replaying one story from standard input, and
 * inventing that many evenings per connection. Invented evenings that go wrong are shortened and
 * grouped by cause before they are told.
 */
import { readFileSync } from 'node:fs';
import { prepareDevices } from './device';
import { type Evening, invent, relive } from './evening';
import { shorten } from './shorten';
import { stories } from './stories';
import { tell } from './tell';

/* Tells the wrong evenings of this checkout: see README.md. */

const [what = '100', firstSeed = '1'] = process.argv.slice(2);

/** How many wrong evenings are shortened. Each takes some seconds. */
const MOST_TOLD = 30;

/** Wrong evenings in which people did the same have the same cause, whatever the titles and times. */
const causeOf = ({ steps }: Evening) =>
  steps
    .map((step) => step.replace(/^\w+: |\d.*|the (film|series|daily show)|\[.*/g, ''))
    .join(', ');

async function tellEvenings(isBad: boolean) {
  const causes = new Map<string, { seed: number; evening: Evening; count: number }>();
  const first = Number(firstSeed);
  let wrong = 0;
  // With the arguments `100 5`, the seeds run from 5 to 104.
  for (let seed = first; seed < first + Number(what); seed += 1) {
    const evening = await invent(seed, isBad);
    if (evening.complaints.length === 0) continue;
    wrong += 1;
    if (wrong > MOST_TOLD) continue;
    const short = await shorten(evening);
    // `laptop: plays on for 2 min` and `phone: plays on for 5 min` share a cause, so the second
    // only raises the count.
    const known = causes.get(causeOf(short));
    if (known) known.count += 1;
    else causes.set(causeOf(short), { seed, evening: short, count: 1 });
  }
  console.log(
    `\n== ${wrong} of ${what} evenings with a ${isBad ? 'bad' : 'good'} connection are wrong`,
  );
  for (const { seed, evening, count } of [...causes.values()].sort((a, b) => b.count - a.count)) {
    console.log(`\n${count} like evening ${seed}:\n${tell(evening)}`);
  }
}

async function run() {
  await prepareDevices();
  if (what === 'stories') {
    for (const { name, steps, isOpen } of stories) {
      const evening = await relive(steps);
      const isWrong = evening.complaints.length > 0;
      // "(!)" marks a surprise: an open story that went right, or another that went wrong.
      console.log(`${isWrong ? 'wrong' : 'right'}${isWrong === !!isOpen ? '' : ' (!)'}: ${name}`);
    }
  } else if (what === 'story') {
    // Empty lines must go, because an empty step would end the evening early.
    const steps = readFileSync(0, 'utf8').split('\n').filter(Boolean);
    console.log(tell(await relive(steps)));
  } else {
    // One after the other, because each evening replaces `Math.random` while it lasts.
    await tellEvenings(false);
    await tellEvenings(true);
  }
}

run().catch((failure) => {
  console.error(failure);
  process.exitCode = 1;
});
