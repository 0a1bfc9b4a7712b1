/*
 * Builds pieces of SVG as strings, from plain circles and rectangles up to skies, hills, cities
 * and figures, which callers join into one picture. Later pieces cover earlier ones, so the order
 * of joining is the order of depth. Variation comes from seed parameters rather than Math.random.
 * Gradients, filters and masks are written right beside the shape that refers to them, under ids
 * from one counter shared by the whole module. The figures at the end use their own small units,
 * and the function at places and scales them.
 */
import { createRandom } from './tunes';

/** Shapes that all scenes are made of. Positions and sizes are in pixels of the picture. */

let ids = 0;
/**
 * Shapes refer to their gradient or filter by id, so two pieces in one picture must not share one.
 * The counter is never reset, which means that the ids depend on what was drawn earlier in the
 * same process.
 */
const newId = () => {
  ids += 1;
  return `i${ids}`;
};

/**
 * Keeps one decimal, so 12.3456 becomes 12.3. Opacities that pass through here move in steps of
 * 0.1.
 */
const round = (value: number) => Math.round(value * 10) / 10;

/**
 * A stop is a colour alone, or a colour with its place from 0 to 1 and, if wanted, its opacity.
 */
export type Stops = (string | [colour: string, place: number] | [string, number, number])[];

const stopTags = (stops: Stops) =>
  stops
    .map((stop, index) => {
      // Stops without a place are spread evenly by index: three plain colours land on 0, 0.5 and
      // 1. The lower limit of 1 avoids dividing zero by zero for a single stop.
      const [colour, place = index / Math.max(1, stops.length - 1), opacity = 1] =
        typeof stop === 'string' ? [stop] : stop;
      return `<stop offset="${place}" stop-color="${colour}" stop-opacity="${opacity}"/>`;
    })
    .join('');

/** A rectangle with a colour gradient, from top to bottom or in another direction. */
export const wash = (
  [x, y, width, height]: number[],
  stops: Stops,
  direction = 'x1="0" y1="0" x2="0" y2="1"',
) => {
  const id = newId();
  return `<linearGradient id="${id}" ${direction}>${stopTags(stops)}</linearGradient><rect x="${x}" y="${y}" width="${width}" height="${height}" fill="url(#${id})"/>`;
};

/**
 * The light falls off in two slopes: a strength of 0.8 gives 0.8 in the centre, 0.36 at 35% of the
 * radius and 0 at the rim, so no edge shows.
 */
export const glow = (x: number, y: number, radius: number, colour: string, strength = 0.8) => {
  const id = newId();
  return `<radialGradient id="${id}">${stopTags([
    [colour, 0, strength],
    [colour, 0.35, strength * 0.45],
    [colour, 1, 0],
  ])}</radialGradient><circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="url(#${id})"/>`;
};

export const disc = (x: number, y: number, radius: number, colour: string, more = '') =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${round(radius)}" fill="${colour}" ${more}/>`;

export const block = (
  x: number,
  y: number,
  width: number,
  height: number,
  colour: string,
  more = '',
) =>
  `<rect x="${round(x)}" y="${round(y)}" width="${round(width)}" height="${round(height)}" fill="${colour}" ${more}/>`;

export const shape = (path: string, colour: string, more = '') =>
  `<path d="${path}" fill="${colour}" ${more}/>`;

export const line = (path: string, colour: string, width: number, more = '') =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${round(width)}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;

/** Moves and scales a drawing: its origin goes to x and y, and 100 units become `size`. */
export const at = (x: number, y: number, size: number, content: string, turn = 0) =>
  `<g transform="translate(${round(x)} ${round(y)}) rotate(${turn}) scale(${size / 100})">${content}</g>`;

/**
 * Opacity applies to the group as a whole, so parts that overlap inside it do not show through
 * each other.
 */
export const faded = (opacity: number, ...content: string[]) =>
  `<g opacity="${opacity}">${content.join('')}</g>`;

/**
 * The filter area reaches half the content's size beyond each side, because a blur spreads
 * outwards and would be cut off at the border of the area.
 */
export const blurred = (amount: number, ...content: string[]) => {
  const id = newId();
  return `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${amount}"/></filter><g filter="url(#${id})">${content.join('')}</g>`;
};

/**
 * All calls of draw share one generator and run in index order. An extra call of random in a draw
 * function therefore changes every shape after it, even with the same seed.
 */
export const many = (
  count: number,
  seed: number,
  draw: (random: () => number, index: number) => string,
) => {
  const random = createRandom(seed * 7919 + 17);
  for (let warmUp = 0; warmUp < 5; warmUp += 1) random();
  return Array.from({ length: count }, (_, index) => draw(random, index)).join('');
};

export const stars = (width: number, height: number, count = 90, seed = 1, colour = '#fff') =>
  many(count, seed, (random) => {
    // The fourth power makes small stars common and large ones rare: 0.5 gives a radius of about
    // 0.5, while the largest stay below 2.2.
    const size = random() ** 4 * 1.8 + 0.4;
    return disc(
      random() * width,
      random() ** 1.3 * height,
      size,
      colour,
      `opacity="${round(0.3 + random() * 0.7)}"`,
    );
  });

/** The outline of hills or mountains. `rough` is 0 for dunes and 1 for rocks. */
export const crest = (width: number, base: number, high: number, seed: number, rough = 0.4) => {
  const random = createRandom(seed * 104729 + 3);
  // Each further wave is faster and lower. A higher rough lowers the exponent, so the fine waves
  // keep more of their height: the second has a size of 0.31 at 0 and 0.54 at 1.
  const waves = Array.from({ length: 7 }, (_, index) => ({
    size: (1 / (index + 1)) ** (1.7 - rough * 0.8),
    speed: (index + 1) * (1 + random() * 0.8),
    start: random() * 6.3,
  }));
  // Dividing by the sum of all sizes keeps the level between -1 and 1, so the outline stays
  // between base - high and base.
  const whole = waves.reduce((sum, { size }) => sum + size, 0);
  // Aims at about 160 points, but never closer than 3 pixels. A width of 800 gives steps of 5.
  const step = Math.max(3, width / 160);
  const points: string[] = [];
  for (let x = -step; x <= width + step; x += step) {
    const level = waves.reduce((sum, { size, speed, start }) => {
      const wave = Math.sin((x / width) * speed * 3 + start);
      // Above 0.5 the wave is folded: its zero crossings become sharp peaks at 1 and both extremes
      // become valleys at -1.
      return sum + size * (rough > 0.5 ? 1 - 2 * Math.abs(wave) : wave);
    }, 0);
    points.push(`${round(x)} ${round(base - high * (0.5 + (0.5 * level) / whole))}`);
  }
  // There is no leading M, so the caller can start the path itself and close it as it likes.
  return points.join('L');
};

export const hills = (
  width: number,
  height: number,
  base: number,
  high: number,
  colours: Stops | string,
  seed: number,
  rough = 0.4,
) => {
  // Closes the outline along the bottom, 20 pixels outside the picture on both sides, so that no
  // slanted edge shows.
  const path = `M${crest(width, base, high, seed, rough)}L${width + 20} ${height}L-20 ${height}Z`;
  if (typeof colours === 'string') return shape(path, colours);
  const id = newId();
  return `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stopTags(colours)}</linearGradient>${shape(path, `url(#${id})`)}`;
};

/** Clouds or smoke, which are thickest in the middle of the area. */
export const clouds = (
  [x = 0, y = 0, width = 0, height = 0]: number[],
  colour: string,
  seed: number,
  { strength = 1, stretch = 3, size = 1 } = {},
) => {
  const id = newId();
  // The colour must be written as # and six hex digits, since the filter needs each part as a
  // fraction: #ff8000 gives 1, 0.5 and 0. A short form such as #fff would end in NaN.
  const red = Number.parseInt(colour.slice(1, 3), 16) / 255;
  const green = Number.parseInt(colour.slice(3, 5), 16) / 255;
  const blue = Number.parseInt(colour.slice(5, 7), 16) / 255;
  // A higher frequency means smaller clouds, so size 2 halves it to 0.004. The stretch multiplies
  // the vertical frequency, which makes clouds wider than they are tall.
  const fine = 0.008 / size;
  // The matrix replaces the noise's colour and turns its alpha into coverage. At strength 1, alpha
  // below about 0.42 becomes clear and above about 0.73 solid; strength scales both numbers, so
  // the clear limit stays in place.
  return `<filter id="${id}" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency="${fine} ${fine * stretch}" numOctaves="4" seed="${seed}"/><feColorMatrix values="0 0 0 0 ${red} 0 0 0 0 ${green} 0 0 0 0 ${blue} 0 0 0 ${3.2 * strength} ${-1.35 * strength}"/></filter>
  <linearGradient id="${id}f" x1="0" y1="0" x2="0" y2="1">${stopTags([
    ['#fff', 0, 0],
    ['#fff', 0.5, 1],
    ['#fff', 1, 0],
  ])}</linearGradient><mask id="${id}m"><rect x="${x}" y="${y}" width="${width}" height="${height}" fill="url(#${id}f)"/></mask>
  <g mask="url(#${id}m)"><rect x="${x}" y="${y}" width="${width}" height="${height}" filter="url(#${id})"/></g>`;
};

export const mist = (width: number, y: number, height: number, colour: string, strength = 0.6) =>
  wash(
    [0, y, width, height],
    [
      [colour, 0, 0],
      [colour, 0.5, strength],
      [colour, 1, 0],
    ],
  );

/** The reflection of a light on water, which gets wider towards the viewer. */
export const glitter = (
  x: number,
  top: number,
  bottom: number,
  reach: number,
  colour: string,
  seed = 1,
) =>
  many(34, seed, (random, index) => {
    // The 34 must match the count passed to many, so that depth runs from 0 to just under 1. The
    // power below crowds the strips near the top: a depth of 0.5 lies 38% of the way down.
    const depth = index / 34;
    const wide = reach * (0.15 + depth * 0.85) * (0.3 + random() * 0.7);
    const y = top + depth ** 1.4 * (bottom - top);
    return block(
      x - wide / 2 + (random() - 0.5) * reach * 0.5 * depth,
      y,
      wide,
      1 + depth * 3.2,
      colour,
      `rx="1.5" opacity="${round(0.25 + random() * 0.6)}"`,
    );
  });

export const skyline = (
  width: number,
  ground: number,
  high: number,
  colour: string,
  seed: number,
  { windows = '', low = 0.25, wide = 34 } = {},
) => {
  // The windows draw from the same generator, so switching them on changes the later buildings for
  // the same seed.
  const random = createRandom(seed * 31 + 7);
  let result = '';
  // The step is the width of the building just drawn, added at the end of the loop. It is at least
  // 0.6 of wide, so wide must be above zero for the loop to end.
  for (let x = -10; x < width + 10; ) {
    const size = wide * (0.6 + random() * 0.9);
    const top = ground - high * (low + (1 - low) * random() ** 1.6);
    // One extra pixel of width overlaps the next building and hides the seam between them.
    result += block(x, top, size + 1, ground - top + 2, colour);
    if (random() < 0.25)
      result += block(x + size * 0.45, top - high * 0.12, 2, high * 0.13, colour);
    if (windows) {
      for (let wx = x + 5; wx < x + size - 5; wx += 7) {
        for (let wy = top + 6; wy < ground - 6; wy += 9) {
          if (random() < 0.34)
            result += block(
              wx,
              wy,
              3.2,
              4.4,
              windows,
              `opacity="${round(0.45 + random() * 0.55)}"`,
            );
        }
      }
    }
    x += size;
  }
  return result;
};

export const rain = (width: number, height: number, count: number, colour: string, seed = 1) =>
  many(count, seed, (random) => {
    // Drops slant to the left, so they start up to 10% beyond the right edge to fill that side
    // too.
    const [x, y, long] = [random() * width * 1.1, random() * height, 12 + random() * 26];
    return line(
      `M${round(x)} ${round(y)}l${round(-long * 0.18)} ${round(long)}`,
      colour,
      0.7 + random() * 0.8,
      `opacity="${round(0.15 + random() * 0.4)}"`,
    );
  });

/** Lights out of focus. */
export const bokeh = (
  [x = 0, y = 0, width = 0, height = 0]: number[],
  count: number,
  colours: string[],
  seed: number,
  size = 16,
) =>
  many(count, seed, (random) => {
    // An empty list of colours gives white lights.
    const colour = colours[Math.floor(random() * colours.length)] ?? '#fff';
    const radius = size * (0.25 + random() * 0.9);
    return disc(
      x + random() * width,
      y + random() * height,
      radius,
      colour,
      `opacity="${round(0.12 + random() * 0.4)}"`,
    );
  });

// Figures, 100 units high, with their feet at the origin.

export const person = (colour: string, arms = 'M-11 -74Q-17 -58 -14 -40M11 -74Q17 -58 14 -40') =>
  disc(0, -92, 7.6, colour) +
  shape(
    'M-4 -86L4 -86L5 -82Q13 -80 13 -70L10 -46L8 0L1.5 0L0 -38L-1.5 0L-8 0L-10 -46L-13 -70Q-13 -80 -5 -82Z',
    colour,
  ) +
  line(arms, colour, 6);

export const woman = (colour: string, arms = 'M-9 -74Q-15 -58 -12 -42M9 -74Q15 -58 12 -42') =>
  disc(0, -92, 7.2, colour) +
  disc(3, -97, 5, colour) +
  shape(
    'M-3.5 -86L3.5 -86L4 -82Q11 -80 11 -71L7 -54L15 -20L6 -19L5 0L1 0L0 -19L-1 0L-5 0L-6 -19L-15 -20L-7 -54L-11 -71Q-11 -80 -4 -82Z',
    colour,
  ) +
  line(arms, colour, 5);

export const runner = (colour: string) =>
  disc(10, -91, 7.5, colour) +
  line('M7 -80L-2 -48', colour, 13) +
  line('M6 -76L20 -64L31 -73M4 -76L-10 -66L-17 -53', colour, 5) +
  line('M0 -48L17 -34L11 -14L19 -11M-2 -48L-9 -27L-29 -25L-32 -18', colour, 7);

export const acacia = (colour: string) =>
  line('M0 0Q-3 -30 4 -52M1 -34Q-14 -52 -30 -62M4 -50Q18 -60 34 -66M2 -42Q6 -56 0 -70', colour, 5) +
  shape(
    'M-62 -62Q-58 -76 -34 -76Q-24 -92 2 -86Q26 -96 38 -82Q64 -84 66 -68Q40 -60 20 -63Q0 -58 -18 -62Q-40 -56 -62 -62Z',
    colour,
  );

/**
 * Two details ignore the colour: the translucent edge of the second shape and the cream line.
 */
export const elephant = (colour: string) =>
  shape(
    'M-48 0L-50 -38Q-54 -72 -18 -74L8 -72Q20 -84 34 -78Q50 -74 50 -54Q56 -30 50 -8Q46 0 42 -6Q46 -14 43 -28Q40 -42 36 -44Q30 -42 26 -42L24 0L10 0L10 -28Q-8 -24 -26 -28L-28 0L-34 0L-36 -24L-38 0Z',
    colour,
  ) +
  shape(
    'M14 -74Q2 -66 6 -46Q14 -36 24 -44Q30 -60 24 -74Z',
    colour,
    'stroke="#00000030" stroke-width="1.5"',
  ) +
  line('M36 -42Q46 -36 52 -40', '#f4e3c4', 3) +
  line('M-49 -56Q-58 -44 -55 -30', colour, 2.5);

/**
 * The six leaves start where the trunk ends, at -6 -78, so a change of the trunk's tip must be
 * repeated in each of them.
 */
export const palm = (colour: string) =>
  line('M0 0Q4 -40 -6 -78', colour, 4) +
  [
    'M-6 -78Q-26 -96 -46 -78',
    'M-6 -78Q-20 -74 -32 -56',
    'M-6 -78Q8 -98 34 -86',
    'M-6 -78Q10 -76 24 -58',
    'M-6 -78Q-10 -100 -26 -104',
    'M-6 -78Q2 -98 16 -106',
  ]
    .map((leaf) => line(leaf, colour, 5))
    .join('');
