import { prepareDevices } from './device';
import { invent, relive } from './evening';
import { shorten } from './shorten';
import { stories } from './stories';
import { tell } from './tell';

/** EVENINGS=5000 simulates more of them. */
const EVENINGS = Number(process.env.EVENINGS ?? 40);

beforeAll(prepareDevices);

test.each(stories.filter(({ isOpen }) => !isOpen))('$name', async ({ steps }) => {
  const evening = await relive(steps);
  // A step that was impossible would tell another story.
  expect(evening).toEqual({ steps, complaints: [] });
});

test.each([
  ['good', 0.001],
  // If the service misses the last positions of two devices, none of them can know which is newer.
  ['bad', 0.003],
])(
  'evenings with a %s connection end as viewers expect',
  async (connection, tolerated) => {
    const wrong: string[] = [];
    for (let seed = 1; seed <= EVENINGS; seed += 1) {
      const evening = await invent(seed, connection === 'bad');
      if (evening.complaints.length === 0) continue;
      wrong.push(wrong.length < 3 ? tell(await shorten(evening)) : '');
    }
    if (wrong.length > EVENINGS * tolerated) {
      throw new Error(
        `${wrong.length} of ${EVENINGS} evenings went wrong:\n\n${wrong.join('\n\n')}`,
      );
    }
  },
  60_000 + EVENINGS * 300,
);
