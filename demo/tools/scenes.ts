/*
 * Builds poster and cover artwork as strings of SVG markup, with no drawing surface and no state
 * kept between calls. A scene takes a width and a height, derives a few anchors such as a horizon,
 * a centre and a limiting size, then lists its layers and joins them into one string. The order of
 * that list is the depth order, since SVG paints later elements over earlier ones, so sky comes
 * first and foreground last. Small objects are drawn around their own origin, with negative y
 * pointing up, and placed with a position and a size. The record at the end maps string keys to
 * the scene functions, which is how other code reaches them.
 */
import {
  acacia,
  at,
  block,
  blurred,
  bokeh,
  clouds,
  disc,
  elephant,
  faded,
  glitter,
  glow,
  hills,
  line,
  many,
  mist,
  palm,
  person,
  rain,
  runner,
  shape,
  skyline,
  stars,
  wash,
  woman,
} from './ink';

/** Draws a scene in any size: tall for posters, wide for covers. Everything important is in the middle. */
export type Scene = (width: number, height: number) => string;

/**
 * Drawn upwards from y 0 at the foot, so the y given when placing it is where the tower stands.
 * The lamp room spans -88 to -77, and scenes that add beams or a glow work out that height
 * themselves, so moving it here means adjusting them too. The red bands are cut just wider than
 * the tapering wall: at y -13 the wall is about 8.39 from the centre and the lower band reaches
 * 8.4, so no dark sliver shows beside it.
 */
const lighthouse = (dark: string, light: string) =>
  shape('M-9 0L-5.5 -74L5.5 -74L9 0Z', dark) +
  block(-8, -77, 16, 3.5, dark) +
  block(-4.5, -88, 9, 11, light) +
  shape('M-6.5 -88L0 -97L6.5 -88Z', dark) +
  block(-7.3, -48, 14.6, 9, '#b3292e') +
  block(-8.4, -22, 16.8, 9, '#b3292e');

/**
 * The feet stand at y 0 and the arm reaches further right, to 72, than left, to -34, so the
 * drawing is lopsided around its origin. The load is 12 wide starting at 50, which centres it on
 * the cable at x 56, and its top at -48 is where the cable ends. Move the cable and the load
 * together.
 */
const crane = (colour: string) =>
  line('M-14 0L-10 -70M14 0L10 -70M-12 -30L12 -30M-13 -12L12 -30M13 -12L-12 -30', colour, 2.4) +
  line('M-34 -70L72 -76M-10 -70L-4 -96L72 -76M-4 -96L-34 -70', colour, 2.2) +
  line('M56 -75L56 -48', colour, 1) +
  block(50, -48, 12, 8, colour);

/**
 * Two separate washes meet at the waterline, so the sky, the far hills and the cranes are painted
 * before the water and the reflections after it. The headland comes next and the lighthouse stands
 * on it, with the lamp glow last so that it lies over the tower.
 */
const harbourLights: Scene = (w, h) => {
  // The waterline, from which the heights of the cranes, headland, lamp and reflections are
  // measured. Changing the factor moves them together. For a height of 1000 it is 640.
  const sea = h * 0.64;
  // The lamp position, shared by both beams, the glow and the final glitter. The 0.33 is tied to
  // the lighthouse below, which stands 0.02 of the height above the waterline with a size of 0.36
  // of the height. For a height of 1000 the lamp is at y 310 and the tower foot at 620. If the
  // tower is moved or resized without this value, the light leaves the lamp room.
  const [x, y] = [w * 0.64, sea - h * 0.33];
  return [
    wash([0, 0, w, sea], ['#0a1230', '#1b2d5e', '#57406f', '#d9785a', '#ffc27a']),
    stars(w, sea * 0.5, 70, 3),
    clouds([0, sea * 0.35, w, sea * 0.6], '#e88a6a', 5, { strength: 0.8, stretch: 5 }),
    glow(w * 0.36, sea, h * 0.36, '#ffd08a', 0.9),
    hills(w, h, sea - h * 0.02, h * 0.09, '#3b2c58', 4),
    skyline(w * 0.5, sea, h * 0.07, '#241f45', 8, { windows: '#ffd58a', wide: 20 }),
    at(w * 0.16, sea, h * 0.3, crane('#171633')),
    at(w * 0.35, sea, h * 0.22, crane('#211d41')),
    wash([0, sea, w, h - sea], ['#e58d63', '#7a4a70', '#1c2450', '#080d24']),
    glitter(w * 0.36, sea, h, w * 0.3, '#ffe0a6', 2),
    shape(
      `M${x} ${y - 3}L${-w * 0.2} ${y - h * 0.2}L${-w * 0.2} ${y + h * 0.02}Z`,
      '#fff2c4',
      'opacity=".34"',
    ),
    shape(
      `M${x} ${y + 3}L${w * 1.2} ${y + h * 0.12}L${w * 1.2} ${y - h * 0.04}Z`,
      '#fff2c4',
      'opacity=".25"',
    ),
    shape(
      `M${w * 0.42} ${sea + h * 0.06}Q${w * 0.62} ${sea - h * 0.09} ${w * 1.02} ${sea - h * 0.02}L${w * 1.02} ${sea + h * 0.11}Z`,
      '#0d1026',
    ),
    at(x, sea - h * 0.02, h * 0.36, lighthouse('#11142e', '#fff6d0')),
    glow(x, y, h * 0.13, '#fff0b8', 1),
    glitter(x, sea + h * 0.08, h, w * 0.12, '#fff0b8', 6),
  ].join('');
};

/**
 * The ship is seen from the bow and is symmetrical about x. Its hull, decks, funnel and side lamps
 * are measured in s from the waterline, so they scale as one object. The mist and low clouds come
 * last to lie across the hull, and the warm blurred block comes before the hull so that it shows
 * only as light around the ship.
 */
const nightFerry: Scene = (w, h) => {
  const sea = h * 0.66;
  const x = w / 2;
  // Taking the smaller of the two limits keeps the ship inside both a tall and a wide canvas. At
  // 1000 by 1500 the width decides and s is 420. At 1600 by 900 the height decides and s is 270.
  const s = Math.min(w * 0.42, h * 0.3);
  // Draws one deck as a dark slab with a row of windows. All three arguments are fractions of s:
  // the height of the deck's floor above the waterline, its half width, and its thickness. A half
  // width of 0.66 gives 9 windows, from 9.24 rounded, spread over the slab less 5 pixels at either
  // end. A draw of 0.8 or more returns an empty string, which leaves that window dark.
  const deck = (level: number, wide: number, high: number) =>
    block(x - wide * s, sea - (level + high) * s, wide * 2 * s, high * s, '#0a0f1f') +
    many(Math.round(wide * 14), level * 10, (random, index) =>
      random() < 0.8
        ? block(
            x - wide * s + 5 + (index * (wide * 2 * s - 10)) / Math.round(wide * 14),
            sea - (level + high * 0.65) * s,
            s * 0.045,
            high * s * 0.34,
            '#ffc46b',
          )
        : '',
    );
  // The second hull shape repeats the right half of the first in a lighter tone, giving the bow
  // two faces, so the corner points of both must change together. The decks are stacked with small
  // gaps: the first covers 0.5 to 0.7 of s, the second 0.72 to 0.9 and the third 0.92 to 1.09. The
  // funnel's lower edge is at 1.08, slightly inside the top deck, so no sky shows between them.
  return [
    wash([0, 0, w, h], ['#03060f', '#0a1a2f', '#1c3c52', '#3d6068']),
    glow(x + s * 0.7, h * 0.2, h * 0.5, '#9fd3dc', 0.35),
    disc(x + s * 0.7, h * 0.2, h * 0.045, '#e9f5ee'),
    clouds([0, 0, w, h * 0.55], '#0a1626', 9, { strength: 1.2, stretch: 4 }),
    wash([0, sea, w, h - sea], ['#25474f', '#0b1c2a', '#02050c']),
    blurred(14, block(x - s * 0.9, sea - s * 1.05, s * 1.8, s, '#e5a24a', 'opacity=".28"')),
    shape(
      `M${x - s * 0.74} ${sea - s * 0.5}L${x + s * 0.74} ${sea - s * 0.5}L${x + s * 0.42} ${sea + s * 0.3}L${x} ${sea + s * 0.42}L${x - s * 0.42} ${sea + s * 0.3}Z`,
      '#060a16',
    ),
    shape(
      `M${x} ${sea - s * 0.5}L${x + s * 0.74} ${sea - s * 0.5}L${x + s * 0.42} ${sea + s * 0.3}L${x} ${sea + s * 0.42}Z`,
      '#0c1424',
    ),
    deck(0.5, 0.66, 0.2),
    deck(0.72, 0.54, 0.18),
    deck(0.92, 0.4, 0.17),
    block(x - s * 0.13, sea - s * 1.36, s * 0.26, s * 0.28, '#0a0f1f'),
    block(x - s * 0.13, sea - s * 1.3, s * 0.26, s * 0.08, '#b0151a'),
    disc(x - s * 0.7, sea - s * 0.56, 3.5, '#ff3b30'),
    glow(x - s * 0.7, sea - s * 0.56, s * 0.2, '#ff3b30'),
    disc(x + s * 0.7, sea - s * 0.56, 3.5, '#4dff88'),
    glow(x + s * 0.7, sea - s * 0.56, s * 0.2, '#4dff88'),
    glow(x, sea - s * 1.1, s * 0.9, '#ffd79a', 0.35),
    glitter(x, sea + s * 0.35, h, w * 0.42, '#ffcf87', 4),
    mist(w, sea - h * 0.08, h * 0.22, '#8fb6b8', 0.5),
    clouds([0, sea - h * 0.1, w, h * 0.3], '#b9d2d0', 21, { strength: 0.7, stretch: 7 }),
  ].join('');
};

/**
 * The mountain is a mosaic of flat facets over a hilly backdrop, with a white line tracing some of
 * the ridges. Mist and the front hills are painted after the facets and cover the mountain's foot.
 * The two small figures come after those hills, and the curved line between them is placed by its
 * own fractions of the canvas, so it does not follow if a figure is moved.
 */
const glassMountain: Scene = (w, h) => {
  const [x, top, foot] = [w * 0.52, h * 0.2, h * 0.9];
  // Limits the horizontal scale by the height as well as the width, so the peak does not flatten
  // on a wide cover. At 1000 by 1000 the height limit wins with 580, against 620 from the width.
  const wide = Math.min(w * 0.62, h * 0.58);
  // Maps mountain coordinates to the canvas. The first number is a sideways offset from the peak
  // in units of wide, and the second runs from 0 at the peak to 1 at the foot. At 1000 by 1000 the
  // point -0.26, 0.34 becomes x 369.2 and y 438. The zero defaults stand in for a missing
  // coordinate, so a short point still yields numbers in the path.
  const facet = (points: number[][], colour: string, opacity: number) =>
    shape(
      `M${points.map(([px = 0, py = 0]) => `${x + px * wide} ${top + py * (foot - top)}`).join('L')}Z`,
      colour,
      `opacity="${opacity}"`,
    );
  // Neighbouring facets repeat the same corner points, for example -0.12, 0.42, which occurs in
  // four of them. A corner has to be changed in all the facets that use it, otherwise a gap or an
  // overlap opens. The white ridge line spells out several of the same corners once more by hand
  // and needs the same change.
  return [
    wash([0, 0, w, h], ['#140f3d', '#3a2a86', '#9c5cb8', '#ffb3a7', '#ffe3b8']),
    stars(w, h * 0.4, 80, 12),
    glow(x, h * 0.55, h * 0.6, '#ffd6f0', 0.7),
    clouds([0, h * 0.3, w, h * 0.5], '#ffd0d8', 31, { strength: 0.8, stretch: 4 }),
    hills(w, h, h * 0.74, h * 0.18, '#7a57a8', 9, 0.9),
    facet(
      [
        [0, 0],
        [-0.26, 0.34],
        [-0.12, 0.42],
      ],
      '#eafcff',
      0.95,
    ),
    facet(
      [
        [0, 0],
        [-0.12, 0.42],
        [0.05, 0.3],
      ],
      '#9be9ff',
      0.92,
    ),
    facet(
      [
        [0, 0],
        [0.05, 0.3],
        [0.2, 0.3],
      ],
      '#4ec3f0',
      0.92,
    ),
    facet(
      [
        [-0.26, 0.34],
        [-0.52, 0.7],
        [-0.24, 0.64],
        [-0.12, 0.42],
      ],
      '#b7f1ff',
      0.9,
    ),
    facet(
      [
        [-0.12, 0.42],
        [-0.24, 0.64],
        [0.02, 0.74],
        [0.05, 0.3],
      ],
      '#59cdf2',
      0.9,
    ),
    facet(
      [
        [0.05, 0.3],
        [0.02, 0.74],
        [0.3, 0.62],
        [0.2, 0.3],
      ],
      '#2a8fd6',
      0.92,
    ),
    facet(
      [
        [0.2, 0.3],
        [0.3, 0.62],
        [0.56, 0.72],
      ],
      '#1d5db0',
      0.95,
    ),
    facet(
      [
        [-0.52, 0.7],
        [-0.78, 1],
        [-0.36, 1],
        [-0.24, 0.64],
      ],
      '#8de3fb',
      0.88,
    ),
    facet(
      [
        [-0.24, 0.64],
        [-0.36, 1],
        [0.06, 1],
        [0.02, 0.74],
      ],
      '#3fb0e6',
      0.9,
    ),
    facet(
      [
        [0.02, 0.74],
        [0.06, 1],
        [0.42, 1],
        [0.3, 0.62],
      ],
      '#2472c2',
      0.92,
    ),
    facet(
      [
        [0.3, 0.62],
        [0.42, 1],
        [0.84, 1],
        [0.56, 0.72],
      ],
      '#173f8f',
      0.95,
    ),
    line(
      `M${x} ${top}L${x - 0.12 * wide} ${top + 0.42 * (foot - top)}L${x - 0.24 * wide} ${top + 0.64 * (foot - top)}M${x} ${top}L${x + 0.05 * wide} ${top + 0.3 * (foot - top)}L${x + 0.02 * wide} ${top + 0.74 * (foot - top)}`,
      '#fff',
      1.2,
      'opacity=".7"',
    ),
    glow(x, top, h * 0.14, '#ffffff', 1),
    mist(w, h * 0.74, h * 0.24, '#ffe4e8', 0.8),
    hills(w, h, h * 0.97, h * 0.12, '#1b1440', 14, 0.6),
    at(w * 0.31, h * 0.915, h * 0.1, person('#120c2e', 'M-11 -74Q-17 -58 -14 -40M11 -74L24 -92')),
    at(w * 0.4, h * 0.9, h * 0.1, woman('#120c2e')),
    line(
      `M${w * 0.325} ${h * 0.86}Q${w * 0.36} ${h * 0.88} ${w * 0.395} ${h * 0.85}`,
      '#f4c26a',
      1.4,
    ),
  ].join('');
};

/**
 * A round door is built from the outside in: a dark rim, the body, a bolted ring, an inner plate,
 * then spokes and hub. Larger discs must come before smaller ones, since they would otherwise hide
 * them. The figures are added after a dark fade along the floor, so they stay crisp against it.
 */
const copperVault: Scene = (w, h) => {
  const [x, y] = [w / 2, h * 0.46];
  // The door radius, limited by both sides so that the circle fits tall and wide canvases.
  // Everything on the door is expressed as a fraction of it. At 1000 by 1500 it is 420, taken from
  // the width.
  const r = Math.min(w * 0.42, h * 0.36);
  // Both the radius and the stroke width are fractions of r. A stroke is centred on its circle, so
  // a ring at 0.93 with a width of 0.1 covers the band from 0.88 to 0.98 of r and stays inside the
  // door's edge.
  const ring = (radius: number, colour: string, wide: number) =>
    `<circle cx="${x}" cy="${y}" r="${radius * r}" fill="none" stroke="${colour}" stroke-width="${wide * r}"/>`;
  // Spreads count discs evenly around the centre, using the same fractions of r as the rings. The
  // 28 bolts at 0.93 therefore sit in the middle of the ring of that radius.
  const bolts = (radius: number, count: number, size: number, colour: string) =>
    many(count, 1, (_, index) => {
      // Dividing by count rather than count - 1 keeps the last bolt from landing on the first.
      // With 28 bolts, index 7 gives a quarter turn, which is straight below the centre because y
      // grows downwards.
      const turn = (index / count) * Math.PI * 2;
      return disc(
        x + Math.cos(turn) * radius * r,
        y + Math.sin(turn) * radius * r,
        size * r,
        colour,
      );
    });
  // The handle has five arms, 72 degrees apart, ending in a knob at 0.36 of r. The arms start at
  // the exact centre, and the two hub discs painted after them cover the point where they meet.
  const spokes = many(5, 1, (_, index) => {
    // Subtracting a quarter turn makes the first arm point straight up instead of to the right.
    const turn = (index / 5) * Math.PI * 2 - Math.PI / 2;
    const [dx, dy] = [Math.cos(turn) * r * 0.36, Math.sin(turn) * r * 0.36];
    return (
      line(`M${x} ${y}L${x + dx} ${y + dy}`, '#f6b98a', r * 0.055) +
      disc(x + dx, y + dy, r * 0.06, '#ffd9b5')
    );
  });
  // The background grid has a line every 60 pixels whatever the canvas size. Rounding up and
  // adding one ensures that the last line reaches or passes the far edge: a width of 1000 gives 18
  // lines, ending at 1020.
  return [
    wash([0, 0, w, h], ['#051a1e', '#0e3a3f', '#092226', '#030c0e']),
    many(Math.ceil(w / 60) + 1, 3, (_, index) =>
      line(`M${index * 60} 0L${index * 60} ${h}`, '#1b5257', 1.2, 'opacity=".5"'),
    ),
    many(Math.ceil(h / 60) + 1, 3, (_, index) =>
      line(`M0 ${index * 60}L${w} ${index * 60}`, '#1b5257', 1.2, 'opacity=".5"'),
    ),
    glow(x, y, r * 1.8, '#ff9a52', 0.6),
    disc(x, y, r * 1.06, '#32150b'),
    disc(x, y, r, '#8a4526'),
    ring(0.93, '#c8733f', 0.1),
    bolts(0.93, 28, 0.022, '#5b2a15'),
    ring(0.78, '#5c2b17', 0.05),
    disc(x, y, r * 0.74, '#a85a33'),
    shape(
      `M${x} ${y}L${x - r * 0.74} ${y}A${r * 0.74} ${r * 0.74} 0 0 1 ${x - r * 0.2} ${y - r * 0.71}Z`,
      '#ffc79b',
      'opacity=".22"',
    ),
    shape(
      `M${x} ${y}L${x + r * 0.74} ${y}A${r * 0.74} ${r * 0.74} 0 0 1 ${x + r * 0.2} ${y + r * 0.71}Z`,
      '#ffc79b',
      'opacity=".14"',
    ),
    ring(0.58, '#d98a58', 0.025),
    bolts(0.66, 12, 0.035, '#f0b083'),
    spokes,
    disc(x, y, r * 0.12, '#ffe2c4'),
    disc(x, y, r * 0.05, '#3c1a0d'),
    wash([0, h * 0.8, w, h * 0.2], [['#020a0b', 0, 0], '#020a0b']),
    at(x - r * 0.34, h * 0.985, r * 0.78, woman('#020a0c')),
    at(x + r * 0.1, h * 0.985, r * 0.82, person('#020a0c')),
    at(
      x + r * 0.52,
      h * 0.985,
      r * 0.76,
      person('#020a0c', 'M-11 -74Q-17 -58 -14 -40M11 -74L20 -52L14 -40'),
    ),
  ].join('');
};

/**
 * The road, its markings, the poles and the bus converge on the same horizon. The ground is
 * painted after the sun, so it hides the part of the disc that dips below the horizon. The bars
 * across the sun thin out upwards, from 0.036 of the height near the horizon to 0.006 at the top.
 */
const redDustHighway: Scene = (w, h) => {
  const horizon = h * 0.6;
  const x = w * 0.5;
  return [
    wash([0, 0, w, horizon], ['#3b0a1e', '#9d1f2a', '#ea5a2d', '#ffb14a']),
    disc(x, horizon - h * 0.1, h * 0.2, '#ffe08a'),
    glow(x, horizon - h * 0.1, h * 0.5, '#ffc35c', 0.7),
    many(6, 2, (_, index) =>
      block(
        0,
        horizon - h * (0.02 + index * 0.045),
        w,
        h * 0.006 * (6 - index),
        '#d8452b',
        'opacity=".55"',
      ),
    ),
    hills(w, h, horizon + 2, h * 0.08, '#7d1b28', 5, 0.95),
    wash([0, horizon, w, h - horizon], ['#c4512c', '#7d2620', '#3a0f16']),
    shape(
      `M${x - 4} ${horizon}L${x + 4} ${horizon}L${x + w * 0.42} ${h}L${x - w * 0.42} ${h}Z`,
      '#2a0d16',
    ),
    many(9, 3, (_, index) => {
      // Turns an even index into depth, where 0 is the horizon and 1 the bottom edge. The power
      // bunches the dashes near the horizon, which gives the perspective. Index 4 yields about
      // 0.18 and index 8 about 0.85, so for a height of 1000 their tops are at about 672 and 939.
      const near = ((index + 0.4) / 9) ** 2.4;
      const y = horizon + near * (h - horizon);
      // A dash grows with depth in both directions, and its lower edge is a little wider than its
      // upper one to match the spreading road. The fixed 1 and 2 pixels keep the farthest dashes
      // visible when near is almost zero.
      return shape(
        `M${x - 1 - near * 7} ${y}L${x + 1 + near * 7} ${y}L${x + 1 + near * 9} ${y + 2 + near * h * 0.06}L${x - 1 - near * 9} ${y + 2 + near * h * 0.06}Z`,
        '#ffd27a',
      );
    }),
    many(5, 7, (_, index) => {
      // The poles use a square for their depth, giving 0.04, 0.16, 0.36 and so on. One value
      // drives position, height and line thickness, so these three stay consistent. Going from far
      // to near also lets closer poles paint over distant ones.
      const near = ((index + 1) / 5) ** 2;
      const px = x + w * (0.03 + near * 0.62);
      // Halving the depth makes the row of poles descend more slowly than the road, so they stand
      // on the verge and not on the asphalt. At index 3 near is 0.64, which puts the foot 0.128 of
      // the height below the horizon, with a pole of about 0.3 of the height.
      const y = horizon + near * (h - horizon) * 0.5;
      const high = h * (0.03 + near * 0.42);
      return line(
        `M${px} ${y}L${px} ${y - high}M${px - high * 0.14} ${y - high * 0.88}L${px + high * 0.14} ${y - high * 0.88}`,
        '#1f0a14',
        1 + near * 4,
      );
    }),
    blurred(
      9,
      disc(x - w * 0.06, horizon + h * 0.05, h * 0.07, '#ffb066', 'opacity=".7"'),
      disc(x + w * 0.07, horizon + h * 0.03, h * 0.06, '#ff9a55', 'opacity=".6"'),
    ),
    at(
      x,
      horizon + h * 0.13,
      h * 0.2,
      [
        block(-24, -58, 48, 44, '#16070f', 'rx="4"'),
        block(-19, -52, 38, 17, '#ff9d5c', 'rx="2" opacity=".7"'),
        block(-28, -24, 56, 16, '#0f050b', 'rx="3"'),
        block(-25, -8, 10, 10, '#0f050b'),
        block(15, -8, 10, 10, '#0f050b'),
        disc(-20, -17, 4.5, '#fff4c9'),
        disc(20, -17, 4.5, '#fff4c9'),
        glow(-20, -17, 30, '#ffe9a8', 0.9),
        glow(20, -17, 30, '#ffe9a8', 0.9),
      ].join(''),
    ),
  ].join('');
};

/**
 * A couple under an umbrella stands before a lit street. The umbrella is a separate object placed
 * one full s above the couple's ground line, so it has to follow any change to their position or
 * size. Rain is the last layer and falls in front of everything.
 */
const longRains: Scene = (w, h) => {
  const ground = h * 0.7;
  const x = w / 2;
  // The scale of the couple and their umbrella, held back by the width on narrow canvases. At 1000
  // by 1500 the height gives 540 and the width 600, so s is 540.
  const s = Math.min(h * 0.36, w * 0.6);
  // Two rows of buildings leave the middle open for the glow. The skyline call takes a width but
  // no x position, so the second row is shifted by a translate group to begin at 0.66 of the
  // width, and it ends slightly past the right edge at 1.02. The coloured streaks start at the
  // ground line and come after the wet ground, which would otherwise cover them.
  return [
    wash([0, 0, w, h], ['#071528', '#123a5a', '#2f6f83', '#e08a4a']),
    glow(x, ground - s * 0.4, h * 0.55, '#ffc27a', 0.75),
    skyline(w * 0.36, ground, h * 0.66, '#0b2238', 5, { windows: '#ffcb80', wide: 52, low: 0.6 }),
    `<g transform="translate(${w * 0.66} 0)">${skyline(w * 0.36, ground, h * 0.7, '#0a1d31', 9, { windows: '#ffdca0', wide: 52, low: 0.6 })}</g>`,
    bokeh(
      [0, ground - h * 0.3, w, h * 0.3],
      26,
      ['#ffb45c', '#ff6f61', '#6fd3e0', '#ffe0a0'],
      4,
      h * 0.03,
    ),
    wash([0, ground, w, h - ground], ['#e39a58', '#3c5f70', '#0b1f33', '#050e1b']),
    blurred(
      3,
      many(16, 8, (random) =>
        block(
          random() * w,
          ground,
          4 + random() * 14,
          (h - ground) * (0.4 + random() * 0.6),
          ['#ffb45c', '#ff6f61', '#6fd3e0'][Math.floor(random() * 3)] ?? '#fff',
          'opacity=".35"',
        ),
      ),
    ),
    glitter(x, ground + 4, h, w * 0.4, '#ffe0ad', 3),
    at(
      x - s * 0.1,
      ground + h * 0.05,
      s,
      person('#06111f', 'M-11 -74Q-16 -58 -10 -44M11 -76L16 -96'),
    ),
    at(x + s * 0.14, ground + h * 0.05, s * 0.93, woman('#06111f')),
    at(
      x + s * 0.03,
      ground + h * 0.05 - s * 1.0,
      s,
      [
        line('M3 -6L3 30', '#06111f', 2),
        shape(
          'M-44 2Q-40 -34 3 -36Q46 -34 50 2Q42 -6 34 2Q26 -6 19 2Q11 -6 3 2Q-5 -6 -13 2Q-21 -6 -28 2Q-36 -6 -44 2Z',
          '#c9282d',
        ),
        shape('M3 -36Q-14 -20 -13 2Q-21 -6 -28 2Q-36 -6 -44 2Q-40 -34 3 -36Z', '#8f1a24'),
      ].join(''),
    ),
    rain(w, h, 170, '#d7efff', 3),
  ].join('');
};

/**
 * Only the top of a huge planet is in view, with a space station above it. The station is drawn
 * around its own origin and tilted as one piece by the last argument of its placement, so its
 * parts need no rotation of their own.
 */
const orbitNine: Scene = (w, h) => {
  // The planet's radius comes from the longer side, so that its curve stays gentle and spans wide
  // canvases too.
  const r = Math.max(w, h) * 0.72;
  // Adding r to the centre pins the planet's top edge at 0.76 of the height for any canvas shape.
  // At 1600 by 900 r is 1152 and the centre lies at 1836, far below the canvas, while the top edge
  // is at 684.
  const [x, y] = [w * 0.5, h * 0.76 + r];
  const s = Math.min(w, h) * 0.5;
  // The planet's clouds and shading are rectangles, so they are clipped to the same circle as the
  // planet disc. Without the clip they would spill into the sky beside the curve. The clip circle
  // must keep the centre and radius of that disc. The slightly larger, paler disc beneath it shows
  // only as a thin rim of atmosphere.
  return [
    wash([0, 0, w, h], ['#02030d', '#0a0f2c', '#1a1a46']),
    clouds([0, 0, w, h * 0.8], '#5b3a9c', 41, { strength: 0.75, stretch: 1, size: 1.6 }),
    clouds([0, 0, w, h * 0.7], '#1f7f9c', 48, { strength: 0.5, stretch: 1, size: 1.3 }),
    stars(w, h * 0.85, 190, 4),
    glow(x, y - r, r * 0.7, '#58d6ff', 0.6),
    disc(x, y, r * 1.012, '#8feaff', 'opacity=".8"'),
    disc(x, y, r, '#0c4a6e'),
    `<clipPath id="planet"><circle cx="${x}" cy="${y}" r="${r}"/></clipPath><g clip-path="url(#planet)">${clouds([0, h * 0.72, w, h * 0.36], '#d8f6ff', 17, { strength: 1, stretch: 4 })}${wash(
      [0, h * 0.7, w, h * 0.4],
      [
        ['#000', 0, 0],
        ['#010716', 1, 0.85],
      ],
    )}</g>`,
    at(
      w * 0.5,
      h * 0.42,
      s,
      [
        '<ellipse cx="0" cy="0" rx="62" ry="19" fill="none" stroke="#e9edf7" stroke-width="7"/>',
        '<ellipse cx="0" cy="-1" rx="62" ry="19" fill="none" stroke="#7d88a8" stroke-width="2.5"/>',
        many(22, 2, (_, index) => {
          // Spaces 22 lights around the station's ring. The 62 and 19 used for their positions are
          // the radii of the ring ellipses above, so a change to the ring has to be copied here.
          const turn = (index / 22) * Math.PI * 2;
          // A block is positioned by its corner, so about half its size is subtracted to centre it
          // on the ring. At index 0 the light spans 60.8 to 63.4 across the ring's right end at
          // 62.
          return block(Math.cos(turn) * 62 - 1.2, Math.sin(turn) * 19 - 1, 2.6, 2.4, '#ffb454');
        }),
        line('M-60 0L60 0M-34 15L34 -15M34 15L-34 -15', '#aab3cc', 2.4),
        block(-7, -38, 14, 76, '#dfe4f1', 'rx="6"'),
        block(0, -38, 7, 76, '#8b95b3', 'rx="4"'),
        disc(0, 0, 11, '#f3f5fb'),
        disc(0, 0, 6, '#6de09a'),
        glow(0, 0, 22, '#7dffb0', 0.9),
        block(-34, -35, 24, 10, '#2c4f9e'),
        block(10, -35, 24, 10, '#2c4f9e'),
      ].join(''),
      -14,
    ),
    glow(w * 0.84, h * 0.12, h * 0.16, '#fff3d6', 1),
  ].join('');
};

/**
 * Hills, mist and trees alternate from far to near, getting darker as they come closer. The
 * elephants share an anchor at 0.48 of the width, but the gaps between them are fractions of the
 * height, as their sizes are. This keeps the herd's spacing the same on tall and wide canvases.
 */
const savannahDawn: Scene = (w, h) => {
  const ground = h * 0.74;
  return [
    wash([0, 0, w, h], ['#3d2a5c', '#a9476a', '#f4845f', '#ffc56e', '#fff0b5']),
    clouds([0, 0, w, h * 0.5], '#ffb38a', 13, { strength: 0.8, stretch: 6 }),
    disc(w * 0.54, ground - h * 0.16, h * 0.15, '#fff3c4'),
    glow(w * 0.54, ground - h * 0.16, h * 0.55, '#ffe08f', 0.85),
    hills(w, h, ground - h * 0.02, h * 0.1, '#d9785c', 3),
    mist(w, ground - h * 0.13, h * 0.18, '#ffe6b0', 0.8),
    hills(w, h, ground + h * 0.02, h * 0.05, '#a34a46', 6),
    faded(0.75, at(w * 0.83, ground, h * 0.15, acacia('#6f2c3d'))),
    hills(w, h, ground + h * 0.08, h * 0.05, '#4a1c33', 10),
    at(w * 0.16, ground + h * 0.06, h * 0.5, acacia('#2c1026')),
    at(w * 0.48, ground + h * 0.075, h * 0.24, elephant('#250d22')),
    at(w * 0.48 + h * 0.23, ground + h * 0.07, h * 0.13, elephant('#2c1027')),
    at(w * 0.48 + h * 0.37, ground + h * 0.07, h * 0.19, elephant('#250d22')),
    many(7, 5, (random) =>
      at(
        w * (0.3 + random() * 0.5),
        h * (0.16 + random() * 0.2),
        9 + random() * 9,
        line('M-50 -16Q-22 -34 0 0Q22 -34 50 -16', '#3d1a33', 9),
      ),
    ),
    hills(w, h, h * 0.98, h * 0.05, '#16071a', 2),
    many(90, 6, (random) => {
      // Grass blades are spread at random along the bottom edge and rise by 0.02 to 0.08 of the
      // height, so 20 to 80 pixels on a canvas 1000 high.
      const x = random() * w;
      const high = h * (0.02 + random() * 0.06);
      // The curve uses relative coordinates from the blade's root at the bottom edge, and the
      // negative values go up. The bend sits at half the height, up to 5 pixels to either side,
      // and the tip sways by up to 8.
      return line(
        `M${x} ${h}q${(random() - 0.5) * 10} ${-high * 0.5} ${(random() - 0.5) * 16} ${-high}`,
        '#16071a',
        1.6,
      );
    }),
  ].join('');
};

/**
 * The rails, the sleepers and the train share the centre x and the horizon. The rails are painted
 * after the sleepers, so they lie on top of them. The strong glow follows the train because it
 * stands for its headlight, and its height of 0.06 above the horizon comes from the train's own
 * offset and size, so change them together.
 */
const lastTrain: Scene = (w, h) => {
  const horizon = h * 0.56;
  const x = w * 0.5;
  return [
    wash([0, 0, w, h], ['#050a14', '#10263a', '#285163', '#10222c']),
    stars(w, h * 0.34, 60, 8),
    hills(w, h, horizon, h * 0.14, '#0b1d2a', 4, 0.5),
    glow(x, horizon - h * 0.03, h * 0.62, '#ffe2a0', 0.85),
    clouds([0, horizon - h * 0.28, w, h * 0.5], '#d8e3cf', 3, { strength: 0.8, stretch: 3 }),
    wash([0, horizon, w, h - horizon], ['#3a4a42', '#131d20', '#04080b']),
    many(15, 2, (_, index) => {
      // Adding a half keeps the first sleeper off the horizon itself, and the power spreads the
      // nearer ones apart. Index 7 is exactly halfway, and 0.5 to the power 2.2 is about 0.22, so
      // on a canvas 1000 high that sleeper is at about y 656 and not at the midpoint, 780.
      const near = ((index + 0.5) / 15) ** 2.2;
      const y = horizon + near * (h - horizon);
      // Half the length of a sleeper. It grows with depth faster than the rails spread: at the
      // bottom the outer rail edge is 0.3 of the width from the centre and a sleeper would reach
      // 0.44, so its ends stick out on both sides.
      const wide = 7 + near * w * 0.44;
      return block(x - wide, y, wide * 2, 1.4 + near * 11, '#0a0d10');
    }),
    shape(
      `M${x - 3} ${horizon}L${x - 2} ${horizon}L${x - w * 0.25} ${h}L${x - w * 0.3} ${h}Z`,
      '#ffe9bd',
    ),
    shape(
      `M${x + 3} ${horizon}L${x + 2} ${horizon}L${x + w * 0.25} ${h}L${x + w * 0.3} ${h}Z`,
      '#ffe9bd',
    ),
    at(
      x,
      horizon + h * 0.015,
      h * 0.17,
      [
        block(-23, -66, 46, 62, '#05080c', 'rx="12"'),
        block(-28, -12, 56, 9, '#05080c'),
        disc(0, -44, 9, '#fffbe8'),
        disc(-13, -18, 3.5, '#ffd27a'),
        disc(13, -18, 3.5, '#ffd27a'),
      ].join(''),
    ),
    glow(x, horizon - h * 0.06, h * 0.24, '#fffbe0', 1),
    at(
      w * 0.8,
      h * 0.9,
      h * 0.62,
      [
        line('M0 0L0 -92', '#05090d', 3),
        block(-7, -100, 14, 30, '#05090d', 'rx="4"'),
        disc(0, -93, 4, '#3a0f12'),
        disc(0, -79, 4.4, '#4dff9a'),
        glow(0, -79, 24, '#4dff9a', 0.9),
      ].join(''),
    ),
    at(
      w * 0.24,
      h * 0.93,
      h * 0.36,
      [
        person('#04070a', 'M-11 -74Q-17 -58 -14 -40M11 -74L24 -60'),
        block(-9, -101, 18, 5, '#04070a', 'rx="2"'),
        block(20, -60, 8, 12, '#ffcf7a', 'rx="2"'),
        glow(24, -54, 34, '#ffcf7a', 0.9),
      ].join(''),
    ),
  ].join('');
};

/**
 * The sky half ends at the waterline, and the water wash then covers the lower part of the hills
 * and houses. Lanterns go on top of the water. The last lantern belongs to the figure on the bank,
 * and its offset is counted in heights from her position to meet her outstretched arm.
 */
const paperLanterns: Scene = (w, h) => {
  const water = h * 0.56;
  // Draws a lantern whose parts are all fractions of size, so one function serves the distant dots
  // and the one held in the hand. The glow must come first, or it would wash out the paper body.
  // The base starts at 0.45 below the centre, just above the body's lower edge at 0.5, so the two
  // overlap.
  const lantern = (x: number, y: number, size: number) =>
    glow(x, y, size * 2.6, '#ffb347', 0.6) +
    block(x - size * 0.5, y - size * 0.6, size, size * 1.1, '#ff9a3c', 'rx="3"') +
    block(x - size * 0.36, y - size * 0.5, size * 0.72, size * 0.85, '#ffe7a6', 'rx="2"') +
    block(x - size * 0.62, y + size * 0.45, size * 1.24, size * 0.16, '#6b2a1a');
  return [
    wash([0, 0, w, water], ['#12103a', '#332468', '#7a3f82', '#e07a6b']),
    stars(w, water * 0.6, 70, 5),
    disc(w * 0.74, h * 0.14, h * 0.055, '#fff2d8'),
    glow(w * 0.74, h * 0.14, h * 0.22, '#ffe6c0', 0.5),
    hills(w, h, water, h * 0.16, '#3a2560', 12, 0.5),
    hills(w, h, water + 4, h * 0.07, '#241845', 7, 0.3),
    many(14, 4, (random) =>
      at(
        random() * w,
        water,
        30 + random() * 24,
        shape('M-40 0L-30 -34L30 -34L40 0ZM-48 -34L0 -60L48 -34Z', '#1c1238') +
          block(-12, -26, 24, 16, '#ffc56e'),
      ),
    ),
    wash([0, water, w, h - water], ['#a85672', '#3b2a66', '#120f35']),
    many(46, 9, (random, index) => {
      // Depth runs from 0 at the waterline towards 1 at the bottom, and the power crowds the
      // lanterns in the distance. Since the index rises from far to near, closer lanterns paint
      // over those behind them.
      const depth = (index / 46) ** 1.7;
      // Height and size both follow depth. On a canvas 1000 high, index 23 has a depth of about
      // 0.31, giving y at about 693 and a size of about 21, while index 0 is at 568 with a size of
      // 4. Only the x position is random, from 0.1 of the width to the right edge, pulled slightly
      // left as depth grows.
      return lantern(
        w * (0.1 + random() * 0.9) * (1 - depth * 0.1),
        water + 8 + depth * (h - water) * 0.92,
        4 + depth * h * 0.055,
      );
    }),
    shape(`M0 ${h}L0 ${h * 0.83}Q${w * 0.22} ${h * 0.83} ${w * 0.42} ${h}Z`, '#0c0a24'),
    at(w * 0.16, h * 0.87, h * 0.2, woman('#0c0a24', 'M-9 -74Q-15 -58 -12 -42M9 -72L28 -66')),
    lantern(w * 0.16 + h * 0.068, h * 0.87 - h * 0.135, h * 0.026),
  ].join('');
};

/**
 * The second whale repeats the first one's body and fin outlines in darker colours at 0.36 of the
 * size, without the belly, grooves or eye. A change to the outline has to be made in both places.
 * The front hills come last and close off the sea floor.
 */
const deepBlueGiants: Scene = (w, h) => {
  // The large whale spans more than 100 of its own units, so its size is capped by the width as
  // well as by the height.
  const s = Math.min(w * 0.95, h * 1.05);
  return [
    wash([0, 0, w, h], ['#7ff0e6', '#1fa7c4', '#0b5a93', '#06275c', '#020b2a']),
    blurred(
      10,
      many(9, 3, (random, index) => {
        // Nine shafts of light start at even steps of 0.11, from 0.05 to 0.93 of the width. Only
        // their slant, top width and strength are random.
        const x = w * (0.05 + index * 0.11);
        // Centres the draw on zero, so a shaft can lean either way by up to 0.15 of the width.
        // Both lower corners use this one value, which keeps the two sides of a shaft moving in
        // the same direction.
        const lean = (random() - 0.5) * w * 0.3;
        // A shaft is 14 to 44 pixels wide at the top and 70 at the bottom, so it always widens on
        // the way down. Starting 20 pixels above the canvas keeps its blurred upper edge out of
        // sight.
        return shape(
          `M${x} -20L${x + 14 + random() * 30} -20L${x + lean + 70} ${h * 0.85}L${x + lean} ${h * 0.85}Z`,
          '#d9fff6',
          `opacity="${0.1 + random() * 0.18}"`,
        );
      }),
    ),
    at(
      w * 0.5,
      h * 0.45,
      s,
      [
        shape(
          'M-46 2Q-44 -16 -18 -17Q10 -18 30 -6Q40 0 46 -4Q48 -14 58 -18Q56 -8 52 -3Q58 0 62 10Q52 10 45 3Q34 8 18 12Q-8 19 -30 14Q-45 11 -46 2Z',
          '#0a2f63',
        ),
        shape(
          'M-46 2Q-34 8 -12 8Q12 8 30 3Q18 12 0 14Q-26 17 -38 12Q-45 9 -46 2Z',
          '#bfe9ee',
          'opacity=".75"',
        ),
        many(7, 2, (_, index) =>
          line(
            `M${-40 + index * 3} ${5 + index * 0.6}Q${-24 + index * 3} ${11} ${-2 + index * 2} ${9 + index * 0.3}`,
            '#5b97b5',
            0.45,
          ),
        ),
        shape('M-16 10Q-22 26 -36 34Q-22 32 -6 12Z', '#08264f'),
        disc(-36, -1, 0.9, '#e8fbff'),
      ].join(''),
      -9,
    ),
    at(
      w * 0.78,
      h * 0.71,
      s * 0.36,
      [
        shape(
          'M-46 2Q-44 -16 -18 -17Q10 -18 30 -6Q40 0 46 -4Q48 -14 58 -18Q56 -8 52 -3Q58 0 62 10Q52 10 45 3Q34 8 18 12Q-8 19 -30 14Q-45 11 -46 2Z',
          '#082450',
        ),
        shape('M-16 10Q-22 26 -36 34Q-22 32 -6 12Z', '#061c40'),
      ].join(''),
      -14,
    ),
    many(40, 8, (random) =>
      disc(random() * w, random() * h, 0.8 + random() * 2.6, '#e6ffff', 'opacity=".5"'),
    ),
    at(
      w * 0.24,
      h * 0.72,
      h * 0.05,
      line('M-40 10L0 0L20 -4M0 0L30 14M-40 10L-70 2M-40 10L-66 24', '#02102e', 12) +
        disc(32, -8, 12, '#02102e'),
    ),
    hills(w, h, h * 1.0, h * 0.1, '#020a24', 6, 0.7),
  ].join('');
};

/**
 * The mast's tip is the centre of the rings, and the mast, figures and water tank share the colour
 * of the roof or a near tone, so they read as one silhouette. The figures stand 0.005 of the
 * height below the roof edge, which lets their feet melt into it.
 */
const rooftopRadio: Scene = (w, h) => {
  const roof = h * 0.74;
  const x = w * 0.5;
  // The y of the mast's tip, not its length. On a canvas 1000 high it is 320, and both the rings
  // and the crossbars are measured from it.
  const mast = roof - h * 0.42;
  // Ring radii grow by 0.1 of the height while the stroke is only 0.032, so sky shows between the
  // rings. Their opacity falls from 0.95 to 0.29 over the seven rings, and further rings would
  // turn negative from the tenth on. The roof block is a full canvas high, which simply runs off
  // the bottom edge.
  return [
    wash([0, 0, w, h], ['#ff5f6d', '#ff8f5c', '#ffc371']),
    many(
      7,
      2,
      (_, index) =>
        `<circle cx="${x}" cy="${mast}" r="${h * (0.09 + index * 0.1)}" fill="none" stroke="${index % 2 ? '#ffe9a8' : '#17a2a2'}" stroke-width="${h * 0.032}" opacity="${0.95 - index * 0.11}"/>`,
    ),
    disc(x, mast, h * 0.035, '#fff7dc'),
    skyline(w, roof + h * 0.05, h * 0.3, '#c63d5e', 6, { wide: 44 }),
    skyline(w, roof + h * 0.1, h * 0.18, '#7a2650', 11, { wide: 52, windows: '#ffd27a' }),
    block(0, roof + h * 0.06, w, h, '#2b1238'),
    line(
      `M${x} ${roof + h * 0.06}L${x} ${mast}M${x - h * 0.06} ${mast + h * 0.07}L${x + h * 0.06} ${mast + h * 0.07}M${x - h * 0.04} ${mast + h * 0.04}L${x + h * 0.04} ${mast + h * 0.04}M${x - h * 0.07} ${roof + h * 0.06}L${x} ${mast + h * 0.12}L${x + h * 0.07} ${roof + h * 0.06}`,
      '#2b1238',
      3,
    ),
    at(
      x - h * 0.19,
      roof + h * 0.065,
      h * 0.24,
      person('#2b1238', 'M-11 -74L-24 -96M11 -74L24 -94'),
    ),
    at(
      x + h * 0.17,
      roof + h * 0.065,
      h * 0.225,
      woman('#2b1238', 'M-9 -74L-20 -92M9 -74Q20 -66 12 -56'),
    ),
    at(
      x + h * 0.3,
      roof + h * 0.065,
      h * 0.2,
      person('#2b1238', 'M-11 -74Q-20 -60 -6 -54M11 -74Q20 -60 6 -54') +
        block(-13, -62, 26, 14, '#17a2a2', 'rx="2"') +
        disc(-6, -55, 4, '#2b1238') +
        disc(6, -55, 4, '#2b1238'),
    ),
    at(
      x - h * 0.36,
      roof + h * 0.065,
      h * 0.24,
      block(-26, -74, 52, 52, '#3d1a4a', 'rx="5"') +
        shape('M-30 -74L0 -92L30 -74Z', '#2b1238') +
        line('M-20 -22L-24 0M20 -22L24 0M0 -22L0 0', '#2b1238', 5),
    ),
  ].join('');
};

/**
 * Three curtains of light hang in front of the stars and behind the snow hills. The sledge is
 * placed from the walker's position by an offset in heights, so the pair keeps its distance on any
 * canvas.
 */
const northOfWinter: Scene = (w, h) => {
  const ground = h * 0.74;
  // Builds one curtain from 60 upright strips blurred into each other. The seed is used twice: it
  // is handed to many, and it shifts the phase of the larger wave, so curtains with different
  // seeds do not bend in step.
  const curtain = (y: number, colour: string, seed: number) =>
    blurred(
      9,
      many(60, seed, (random, index) => {
        const part = index / 60;
        // The strips run from just left of the canvas to just right of it, so no end is visible.
        // Their spacing is about 0.0183 of the width and their own width, w / 48, about 0.0208, so
        // neighbours overlap and leave no gaps.
        const px = part * w * 1.1 - w * 0.05;
        // Adds a small quick ripple, 0.015 of the height, to a slow wave of 0.07. With seed 3 on a
        // canvas 1000 high, the first strip is shifted by about 10 pixels, from the sine of 3
        // times 70.
        const py = y + Math.sin(part * 7 + seed) * h * 0.07 + Math.sin(part * 17) * h * 0.015;
        // All strips have the same length, and the random lift of 0.16 to 0.3 of the height makes
        // the upper and lower edges ragged. Opacity varies from 0.12 to 0.44, which gives the
        // streaks.
        return block(
          px,
          py - h * (0.16 + random() * 0.14),
          w / 48,
          h * 0.3,
          colour,
          `opacity="${0.12 + random() * 0.32}"`,
        );
      }),
    );
  // The curtains are painted before the hills, so the ridges cut off their lower ends. The trail
  // is a closed shape that starts just above the walker's feet and widens towards the viewer.
  return [
    wash([0, 0, w, h], ['#02071a', '#07203a', '#0f4a55', '#3a8f86']),
    stars(w, h * 0.65, 160, 2),
    curtain(h * 0.33, '#3dffa0', 3),
    curtain(h * 0.45, '#23d6c0', 5),
    curtain(h * 0.22, '#a05cff', 8),
    hills(w, h, ground - h * 0.02, h * 0.22, ['#8fc3cf', '#2c5f78'], 8, 1),
    hills(w, h, ground + h * 0.03, h * 0.1, ['#cdeaf0', '#5b94aa'], 3, 0.5),
    wash([0, ground + h * 0.02, w, h], [['#cfeff2', 0, 0], '#b9dfe6', '#6aa1b5']),
    shape(
      `M${w * 0.5} ${ground + h * 0.08}Q${w * 0.42} ${h * 0.9} ${w * 0.56} ${h}L${w * 0.6} ${h}Q${w * 0.47} ${h * 0.9} ${w * 0.512} ${ground + h * 0.08}Z`,
      '#4f8aa3',
      'opacity=".7"',
    ),
    at(
      w * 0.5,
      ground + h * 0.09,
      h * 0.14,
      person('#0a1c2c', 'M-11 -74Q-17 -58 -14 -40M11 -74L26 -50'),
    ),
    at(
      w * 0.5 + h * 0.08,
      ground + h * 0.092,
      h * 0.09,
      shape('M-26 -14L34 -14L38 -24L30 -24L26 -30L-26 -30Z', '#0a1c2c') +
        line('M-34 -6L40 -6Q50 -8 48 -18', '#0a1c2c', 4),
    ),
    glow(w * 0.5, ground + h * 0.03, h * 0.06, '#ffd58a', 0.8),
  ].join('');
};

/**
 * The strings are painted before the kites, so their upper ends disappear behind them. The strings
 * have coordinates of their own and are not derived from the kites or the two figures, so moving
 * one means moving its string by hand.
 */
const kiteSeason: Scene = (w, h) => {
  // Expects three colours: left half, right half, and a darker tone laid over the lower left. The
  // tail flags cycle through the same three, so the fourth flag has the first colour again. If a
  // colour is missing, the fallback is an empty string and not an error.
  const kite = (x: number, y: number, size: number, colours: string[], turn: number) =>
    at(
      x,
      y,
      size,
      [
        shape('M0 -60L0 50L-40 -8Z', colours[0] ?? ''),
        shape('M0 -60L0 50L40 -8Z', colours[1] ?? ''),
        shape('M0 -8L0 50L-40 -8Z', colours[2] ?? ''),
        line('M0 50Q-14 74 4 92Q20 110 2 132', '#fff', 2),
        many(4, 1, (_, index) =>
          shape(`M${(index % 2) * 8 - 8} ${64 + index * 18}l9 -6l0 12Z`, colours[index % 3] ?? ''),
        ),
      ].join(''),
      turn,
    );
  // The rooftops come after the sky, the strings and the kites, and the two figures come last so
  // that they stand in front of the houses.
  return [
    wash([0, 0, w, h], ['#0f86d8', '#47b8ef', '#b8ecf7', '#ffe9b8']),
    clouds([0, h * 0.06, w, h * 0.6], '#ffffff', 15, { strength: 1, stretch: 2, size: 1.3 }),
    line(
      `M${w * 0.43} ${h * 0.83}Q${w * 0.4} ${h * 0.6} ${w * 0.56} ${h * 0.42}M${w * 0.7} ${h * 0.8}Q${w * 0.86} ${h * 0.6} ${w * 0.82} ${h * 0.3}M${w * 0.2} ${h * 0.82}Q${w * 0.12} ${h * 0.5} ${w * 0.2} ${h * 0.28}`,
      '#ffffff',
      1,
      'opacity=".8"',
    ),
    kite(w * 0.56, h * 0.34, h * 0.24, ['#ff4f4f', '#ffd23f', '#c9232d'], 14),
    kite(w * 0.2, h * 0.2, h * 0.13, ['#2fbf71', '#f7f7f7', '#198a4c'], -16),
    kite(w * 0.84, h * 0.22, h * 0.12, ['#8a4fff', '#ff8fcf', '#5c2bc4'], 20),
    kite(w * 0.4, h * 0.1, h * 0.06, ['#ff8c2e', '#ffe9a8', '#d1611a'], -8),
    many(11, 6, (random, index) => {
      // Dividing by 10.5 while a house is w / 9.5 wide makes neighbours overlap, so no sky shows
      // between them. At a width of 1050 the step is 100 and a house about 110.5 wide. The last
      // one starts at 980 and runs past the right edge.
      const x = (index / 10.5) * w - 20;
      const high = h * (0.1 + random() * 0.12);
      const colour = ['#e8734a', '#f2b04e', '#d45a63', '#4b9ea8', '#f0d9b0'][index % 5] ?? '';
      // The house is its random height plus 0.1 of the canvas, so its base lies at 1.02 and never
      // shows, however tall it is. The translucent strip on top sticks out by 3 pixels on either
      // side as a roof edge.
      return (
        block(x, h * 0.92 - high, w / 9.5, high + h * 0.1, colour) +
        block(x - 3, h * 0.92 - high, w / 9.5 + 6, 6, '#00000030') +
        block(x + w * 0.03, h * 0.95 - high * 0.6, w * 0.022, h * 0.035, '#5a2f3d')
      );
    }),
    at(w * 0.44, h * 0.83, h * 0.13, woman('#3b1c34', 'M-9 -74L-18 -96M9 -74L4 -100')),
    at(w * 0.7, h * 0.8, h * 0.12, person('#3b1c34', 'M-11 -74L-4 -98M11 -74L20 -96')),
  ].join('');
};

/**
 * The moon, its spots, the clouds and the city outline form the backdrop for three stalls. The
 * lamp chain and the foreground figure come after the stalls, and the closing fade runs over the
 * figure's feet and the ground alike.
 */
const moonlitMarket: Scene = (w, h) => {
  const ground = h * 0.78;
  // Draws a stall around its own origin on the ground. The light comes first, so the posts and
  // goods stand out against it. The size also goes to many as its second argument, so it is more
  // than a scale for the fruit row. The nine fruits run from -34 to 34, which keeps them on the
  // counter that spans -42 to 42.
  const stall = (x: number, size: number, colours: string[]) =>
    at(
      x,
      ground + h * 0.03,
      size,
      [
        glow(0, -40, 62, '#ffc266', 0.8),
        line('M-40 0L-40 -62M40 0L40 -62', '#1a0b33', 4),
        block(-42, -28, 84, 28, '#2a1248'),
        many(9, size, (random, index) =>
          disc(
            -34 + index * 8.5,
            -31,
            4 + random() * 2,
            ['#ff7a59', '#ffd166', '#7ae0c3'][index % 3] ?? '',
          ),
        ),
        ...[0, 1, 2, 3, 4, 5].map((stripe) =>
          shape(
            `M${-51 + stripe * 17} -60L${-42 + stripe * 14} -84L${-28 + stripe * 14} -84L${-34 + stripe * 17} -60Q${-42.5 + stripe * 17} -50 ${-51 + stripe * 17} -60Z`,
            colours[stripe % 2] ?? '',
          ),
        ),
        disc(0, -48, 4.5, '#fff1c2'),
      ].join(''),
    );
  // Moon spots must follow the moon disc to be seen, and the clouds follow both. The smaller
  // middle stall is painted last of the three.
  return [
    wash([0, 0, w, h], ['#0c0730', '#2c1763', '#6a3596', '#b765a8']),
    stars(w, h * 0.6, 110, 6),
    glow(w * 0.5, h * 0.38, h * 0.58, '#ffdff5', 0.55),
    disc(w * 0.5, h * 0.38, h * 0.245, '#fff0d9'),
    disc(w * 0.45, h * 0.33, h * 0.05, '#f2d9c4'),
    disc(w * 0.55, h * 0.44, h * 0.035, '#f2d9c4'),
    disc(w * 0.53, h * 0.28, h * 0.02, '#f2d9c4'),
    clouds([0, h * 0.42, w, h * 0.3], '#8f55b0', 7, { strength: 1, stretch: 6 }),
    shape(
      `M0 ${ground}L0 ${h * 0.6}Q${w * 0.06} ${h * 0.54} ${w * 0.12} ${h * 0.6}L${w * 0.12} ${h * 0.66}L${w * 0.3} ${h * 0.66}L${w * 0.3} ${h * 0.58}Q${w * 0.335} ${h * 0.52} ${w * 0.37} ${h * 0.58}L${w * 0.37} ${h * 0.7}L${w * 0.7} ${h * 0.7}L${w * 0.7} ${h * 0.62}Q${w * 0.78} ${h * 0.5} ${w * 0.86} ${h * 0.62}L${w * 0.86} ${h * 0.68}L${w} ${h * 0.68}L${w} ${ground}Z`,
      '#2a1450',
    ),
    block(0, ground, w, h, '#170a2f'),
    stall(w * 0.18, h * 0.22, ['#e2476b', '#ffe3d0']),
    stall(w * 0.82, h * 0.22, ['#28a0a8', '#ffe9c0']),
    stall(w * 0.5, h * 0.19, ['#f0a03c', '#fff1d6']),
    many(12, 8, (random, index) => {
      // Dividing by 11 puts the twelve lamps from edge to edge, with the first at 0 and the last
      // exactly at the full width.
      const x = (index / 11) * w;
      // The chain follows one and a half sine waves, 0.03 of the height up and down, and up to 4
      // pixels of random shift keep it from looking drawn by formula.
      const y = h * 0.52 + Math.sin((index / 11) * Math.PI * 3) * h * 0.03 + random() * 4;
      return glow(x, y, h * 0.04, '#ffcf70', 0.9) + disc(x, y, h * 0.009, '#fff3c9');
    }),
    at(w * 0.36, h * 0.95, h * 0.25, woman('#0b0419')),
    wash([0, h * 0.84, w, h * 0.16], [['#0b0419', 0, 0], '#0b0419']),
  ].join('');
};

/**
 * Ribbons of sound fan out from the conductor towards both sides, with notes floating over them.
 * The conductor is drawn after the ribbons, so their starting points near the centre lie behind
 * the body, and the row of heads along the bottom comes last.
 */
const quietOrchestra: Scene = (w, h) => {
  const x = w * 0.5;
  const y = h * 0.52;
  return [
    wash([0, 0, w, h], ['#1a0410', '#5c0f22', '#a52a2a', '#3d0a18']),
    glow(x, y, h * 0.6, '#ffb067', 0.6),
    many(22, 4, (random, index) => {
      // Even indexes go left and odd ones right. As the colour is picked by index modulo 4, the
      // left side gets the first and third colours and the right side the second and fourth.
      const side = index % 2 ? 1 : -1;
      // The halved index gives both ribbons of a pair the same level. It runs from 0 to 10, so the
      // value goes from -0.95 to 0.55.
      const turn = (Math.floor(index / 2) / 10) * 1.5 - 0.95;
      // The end point is 0.75 of the width from the centre, which is past the edge on both sides.
      // A negative turn puts it lower: the first pair ends 0.95 of the height below the centre,
      // outside the canvas, and the last pair 0.55 above it.
      const [ex, ey] = [x + side * w * 0.75, y - h * turn];
      const colour = ['#ffd98a', '#ff8f5c', '#fff1cf', '#e2476b'][index % 4] ?? '';
      // Ribbons start 0.1 of the height away from the centre on their own side, so the two fans do
      // not cross at the conductor. Random values change only the first bend, the thickness and
      // the opacity, which leaves the end points evenly spread.
      return line(
        `M${x + side * h * 0.1} ${y - h * 0.1}C${x + side * w * 0.25} ${y - h * 0.3 + random() * h * 0.2} ${x + side * w * 0.35} ${ey + h * 0.2} ${ex} ${ey}`,
        colour,
        1.2 + random() * 4,
        `opacity="${0.35 + random() * 0.5}"`,
      );
    }),
    many(20, 5, (random) =>
      at(
        w * random(),
        h * (0.08 + random() * 0.5),
        h * (0.03 + random() * 0.035),
        disc(0, 0, 20, '#ffe6b5') + line('M18 0L18 -80Q40 -70 44 -44', '#ffe6b5', 8),
        -10,
      ),
    ),
    at(
      x,
      h * 0.95,
      h * 0.6,
      [
        disc(0, -92, 7.6, '#14020b'),
        shape(
          'M-4 -86L4 -86L5 -82Q14 -80 14 -69L12 -44L16 -18L7 -20L6 0L1 0L0 -20L-1 0L-6 0L-7 -20L-16 -18L-12 -44L-14 -69Q-14 -80 -5 -82Z',
          '#14020b',
        ),
        line('M-11 -75L-30 -80L-36 -98M11 -75L30 -82L34 -100', '#14020b', 6),
        line('M34 -100L48 -116', '#fff1cf', 1.4),
      ].join(''),
    ),
    many(16, 9, (random, index) => {
      // Sixteen heads from the left edge to the right edge, the outer two cut in half by the
      // canvas. They are evenly spaced, and only their height varies, by up to 10 pixels.
      const px = (index / 15) * w;
      return (
        disc(px, h * 0.985 - random() * 10, h * 0.03, '#0c0107') +
        block(px - h * 0.045, h * 0.99, h * 0.09, h * 0.06, '#0c0107', 'rx="8"')
      );
    }),
  ].join('');
};

/**
 * Shoe prints walk along a dashed curve on a dance floor, and a large pair stands in the middle.
 * The floor disc is limited by the width and the height, and the slightly smaller disc on it
 * leaves a darker rim.
 */
const twoLeftShoes: Scene = (w, h) => {
  // Draws a single sole outline for both feet, which is why the pair is not mirrored. The heel
  // colour is used for the crossbar and for the three tread lines, and it falls back to the
  // default when left out, as the calls here do.
  const shoe = (
    x: number,
    y: number,
    size: number,
    colour: string,
    turn: number,
    heel = '#1d3b47',
  ) =>
    at(
      x,
      y,
      size,
      shape(
        'M-15 44Q-18 20 -13 6Q-24 -22 -12 -42Q2 -56 16 -40Q26 -18 13 6Q16 24 12 44Q0 54 -15 44Z',
        colour,
      ) +
        line('M-13 8Q0 13 13 8', heel, 3) +
        line('M-6 -26L8 -26M-7 -18L9 -18M-7 -10L8 -10', heel, 2.4),
      turn,
    );
  // Each entry holds x and y as fractions of the canvas, then the angle, then the size as a
  // fraction of the height. Note that the angle comes before the size, while shoe takes them the
  // other way round. The first, third and fifth points are also written into the dashed curve
  // below, so the two have to be changed together.
  const path: [number, number, number, number][] = [
    [0.3, 0.78, -30, 0.13],
    [0.47, 0.84, 10, 0.13],
    [0.66, 0.74, 44, 0.13],
    [0.74, 0.55, 100, 0.13],
    [0.6, 0.42, 160, 0.13],
  ];
  // Giving the wash the same colour twice produces a flat fill. The rays go straight on top of it,
  // and the floor then covers the place where they would meet.
  return [
    wash([0, 0, w, h], ['#f4b942', '#f4b942']),
    many(13, 2, (_, index) => {
      // The half circle is divided into 26 slices and only the even ones are drawn, so a ray and
      // the gap after it are equally wide, about 7 degrees. The first slice starts at the left and
      // the sweep goes over the top to the right.
      const [a, b] = [(index * 2 * Math.PI) / 26, ((index * 2 + 1) * Math.PI) / 26];
      // Long enough to pass the far corners for any shape of canvas: measured from the rays'
      // centre, a top corner is at most about 1.17 times the longer side away.
      const r = Math.max(w, h) * 1.4;
      const [cx, cy] = [w / 2, h * 1.05];
      return shape(
        `M${cx} ${cy}L${cx - Math.cos(a) * r} ${cy - Math.sin(a) * r}L${cx - Math.cos(b) * r} ${cy - Math.sin(b) * r}Z`,
        '#f7c95f',
      );
    }),
    disc(w * 0.5, h * 0.6, Math.min(w * 0.44, h * 0.36), '#1f7a7a'),
    disc(w * 0.5, h * 0.6, Math.min(w * 0.41, h * 0.335), '#26918f'),
    line(
      `M${w * 0.3} ${h * 0.78}Q${w * 0.47} ${h * 0.96} ${w * 0.66} ${h * 0.74}T${w * 0.6} ${h * 0.42}`,
      '#fff2d0',
      3.4,
      'stroke-dasharray="3 11"',
    ),
    path
      .map(([x, y, turn, size], index) =>
        shoe(w * x, h * y, h * size, index % 2 ? '#e4572e' : '#fff2d0', turn),
      )
      .join(''),
    shoe(w * 0.4, h * 0.56, h * 0.24, '#e4572e', -14),
    shoe(w * 0.4 + h * 0.16, h * 0.57, h * 0.24, '#fff2d0', 12),
  ].join('');
};

/**
 * The mirror image has to come after the water wash, which would otherwise cover it, while the
 * real building is painted before it. The two window glows are placed by hand from the lit
 * window's position, one above the waterline and one below it.
 */
const beneathLagoon: Scene = (w, h) => {
  const water = h * 0.52;
  const x = w * 0.5;
  const s = Math.min(h * 0.4, w * 0.62);
  // Kept as a function so that the building and its reflection come from the same outline and
  // differ only in the colour of the lit window. It returns bare markup around its own origin,
  // with the base at y 2, which leaves placing and scaling to the caller.
  const tower = (lit: string) =>
    [
      block(-15, -78, 30, 80, '#06120f'),
      shape('M-18 -78L0 -112L18 -78Z', '#040d0b'),
      line('M0 -112L0 -124M-5 -119L5 -119', '#040d0b', 2),
      block(-7, -66, 14, 18, '#0e2a22', 'rx="7"'),
      shape('M-88 2L-88 -22L-66 -40L-44 -22L-44 2Z', '#071712'),
      shape('M38 2L38 -16L58 -32L80 -16L80 2Z', '#071712'),
      block(-71, -17, 9, 11, lit),
    ].join('');
  // The reflection uses a negative vertical scale to flip the building about the waterline, and s
  // / 92 instead of s / 100 makes it about 9 percent longer than the original. The window's centre
  // is 11.5 units up, so its light is about 0.115 of s above the water and 0.125 below it, close
  // to the 0.11 and 0.13 used for the glows.
  return [
    wash([0, 0, w, water], ['#16251d', '#48653f', '#a3a95c', '#ecd98a']),
    clouds([0, 0, w, water], '#0d1a15', 5, { strength: 0.8, stretch: 4 }),
    glow(x, water, h * 0.4, '#fff3b0', 0.7),
    hills(w, h, water, h * 0.17, '#14261e', 4, 0.4),
    many(26, 3, (random, index) =>
      at(
        (index / 25) * w,
        water + 2,
        h * (0.05 + random() * 0.1),
        shape('M-12 0L0 -100L12 0Z', '#0b1813'),
      ),
    ),
    at(x, water + 1, s, tower('#ffb347')),
    wash([0, water, w, h - water], ['#b3a95a', '#45603c', '#10281e', '#020a07']),
    `<g transform="translate(${x} ${water + 1}) scale(${s / 100} ${-s / 92})" opacity=".75">${tower('#ff3d2e')}</g>`,
    glow(x - s * 0.66, water - s * 0.11, s * 0.3, '#ffb347', 0.8),
    glow(x - s * 0.66, water + s * 0.13, s * 0.42, '#ff3d2e', 0.8),
    many(18, 7, (random) =>
      block(
        random() * w * 0.8,
        water + random() * (h - water) * 0.7,
        w * (0.08 + random() * 0.24),
        1.3,
        '#c8cf8a',
        `opacity="${0.08 + random() * 0.22}"`,
      ),
    ),
    mist(w, water - h * 0.07, h * 0.16, '#d5d99a', 0.55),
    at(
      x + s * 0.04,
      h * 0.97,
      s * 0.34,
      shape('M-60 0Q0 14 60 0L50 12Q0 22 -50 12Z', '#010504') +
        person('#010504', 'M-11 -74Q-17 -58 -14 -40M11 -74L30 -46') +
        line('M30 -46L46 10', '#010504', 3),
    ),
  ].join('');
};

/**
 * A tall back wave and a darker front wave rise over the low sun, so both are painted after it.
 * Foam, flow lines and spray follow the waves, then a fade and the pier close off the bottom, with
 * the figure standing on the pier.
 */
const darkTides: Scene = (w, h) => {
  const x = w * 0.46;
  return [
    wash([0, 0, w, h], ['#0b1118', '#26303a', '#7d2f2b', '#e3623a', '#1a2a33']),
    clouds([0, 0, w, h * 0.5], '#0a0f15', 11, { strength: 1.4, stretch: 3, size: 1.5 }),
    disc(w * 0.7, h * 0.5, h * 0.1, '#ffb27a'),
    glow(w * 0.7, h * 0.5, h * 0.4, '#ff8a4f', 0.7),
    shape(
      `M-10 ${h * 0.66}Q${w * 0.1} ${h * 0.2} ${w * 0.46} ${h * 0.24}Q${w * 0.62} ${h * 0.27} ${w * 0.6} ${h * 0.38}Q${w * 0.5} ${h * 0.3} ${w * 0.42} ${h * 0.42}Q${w * 0.4} ${h * 0.6} ${w * 0.72} ${h * 0.68}L${w + 10} ${h * 0.62}L${w + 10} ${h}L-10 ${h}Z`,
      '#0e4a55',
    ),
    shape(
      `M-10 ${h * 0.72}Q${w * 0.12} ${h * 0.3} ${w * 0.42} ${h * 0.29}Q${w * 0.3} ${h * 0.4} ${w * 0.36} ${h * 0.58}Q${w * 0.46} ${h * 0.72} ${w + 10} ${h * 0.72}L${w + 10} ${h}L-10 ${h}Z`,
      '#0a333d',
    ),
    many(26, 4, (random, index) => {
      // Runs from 0 to exactly 1 across the 26 foam dots, so the line of foam begins and ends at
      // fixed places on the wave.
      const part = index / 25;
      const px = w * (0.08 + part * 0.52);
      // Follows the curve of the back wave's crest, and the numbers are fitted to that shape
      // rather than derived from it. The sine rises to its maximum at a part of about 0.83, where
      // the foam reaches 0.235 of the height, and it has just started to fall by the end, at about
      // 0.245. Reshaping the wave means fitting these again.
      const py = h * (0.42 - Math.sin(part * 1.9) * 0.185 + random() * 0.02);
      return disc(
        px,
        py,
        h * (0.008 + random() * 0.018),
        '#dff3f0',
        `opacity="${0.6 + random() * 0.4}"`,
      );
    }),
    many(9, 6, (random, index) =>
      line(
        `M${w * (0.02 + index * 0.03)} ${h * (0.7 - index * 0.01)}Q${w * (0.12 + index * 0.03)} ${h * (0.4 - random() * 0.04)} ${w * (0.36 + index * 0.012)} ${h * (0.31 + index * 0.01)}`,
        '#5fb3b3',
        1.3,
        'opacity=".5"',
      ),
    ),
    many(60, 9, (random) =>
      disc(
        w * (0.2 + random() * 0.6),
        h * (0.14 + random() * 0.3),
        0.7 + random() * 2,
        '#e7fbf7',
        'opacity=".75"',
      ),
    ),
    wash([0, h * 0.74, w, h * 0.26], [['#04161c', 0, 0], '#04161c']),
    shape(
      `M${w * 0.28} ${h}L${w * 0.34} ${h * 0.84}L${w * 1.02} ${h * 0.84}L${w * 1.02} ${h}Z`,
      '#03090d',
    ),
    many(5, 2, (_, index) =>
      block(w * (0.4 + index * 0.14), h * 0.79, w * 0.014, h * 0.2, '#03090d'),
    ),
    at(
      x + w * 0.12,
      h * 0.845,
      h * 0.26,
      woman('#02060a', 'M-9 -74Q-16 -60 -8 -50M9 -74Q16 -60 8 -50') +
        shape('M-12 -76L12 -76L20 -14L-20 -14Z', '#02060a'),
    ),
    glitter(w * 0.7, h * 0.68, h * 0.83, w * 0.16, '#ffab78', 3),
  ].join('');
};

/**
 * A tiled wall, a table and the food on it. The bowl and the things around it are spaced in units
 * of s, so the group keeps its layout as it scales. The steam is painted before the bowl, so it
 * appears to rise from behind the rim.
 */
const dailyKitchen: Scene = (w, h) => {
  const table = h * 0.72;
  const x = w * 0.5;
  // The group reaches about 1.05 of s to the left of the centre, so the width limit matters on
  // tall canvases. At 1000 by 1500 the width gives 720 and the height 750, so s is 720.
  const s = Math.min(h * 0.5, w * 0.72);
  // Tiles are 46 pixels whatever the canvas, and adding half of that centres each motif in its
  // cell. With a wall 720 high, 16 rows reach down to 736, and the table block painted afterwards
  // hides the overshoot. The sum of column and row gives the checkerboard of two colours.
  return [
    wash([0, 0, w, table], ['#0d8a8a', '#17a398']),
    many(Math.ceil(w / 46) + 1, 1, (_, column) =>
      many(Math.ceil(table / 46), 1, (__, row) =>
        at(
          column * 46 + 23,
          row * 46 + 23,
          46,
          shape(
            'M0 -40Q12 -12 40 0Q12 12 0 40Q-12 12 -40 0Q-12 -12 0 -40Z',
            (column + row) % 2 ? '#2bb5a8' : '#0b7a7c',
          ) + disc(0, 0, 7, '#f9d976'),
        ),
      ),
    ),
    glow(x, table - s * 0.3, h * 0.5, '#fff2c4', 0.5),
    block(0, table, w, h, '#c8693a'),
    block(0, table, w, h * 0.022, '#e58a52'),
    blurred(
      8,
      many(3, 5, (_, index) =>
        line(
          `M${x + (index - 1) * s * 0.2} ${table - s * 0.6}q${-s * 0.1} ${-s * 0.14} 0 ${-s * 0.28}t0 ${-s * 0.28}`,
          '#ffffff',
          s * 0.06,
          'opacity=".7"',
        ),
      ),
    ),
    at(
      x,
      table + h * 0.07,
      s,
      [
        '<ellipse cx="0" cy="0" rx="54" ry="5" fill="#7c3717" opacity=".5"/>',
        shape('M-42 -48L42 -48L37 -8Q35 0 24 0L-24 0Q-35 0 -37 -8Z', '#d7263d'),
        shape('M8 -48L42 -48L37 -8Q35 0 24 0L2 0Q14 -20 8 -48Z', '#a8172c'),
        '<ellipse cx="0" cy="-48" rx="43" ry="8" fill="#f7e3cf"/><ellipse cx="0" cy="-47" rx="38" ry="6" fill="#e08a2e"/>',
        disc(-14, -48, 4, '#2f9e44') + disc(2, -46, 5, '#f4c542') + disc(16, -49, 4, '#c92a2a'),
        line('M-42 -36Q-56 -36 -52 -22M42 -36Q56 -36 52 -22', '#a8172c', 5),
        line('M20 -50L50 -86', '#8a5a2b', 5),
      ].join(''),
    ),
    at(
      x - s * 0.72,
      table + h * 0.1,
      s * 0.5,
      disc(0, -26, 27, '#ffb02e') +
        shape('M-18 -46Q0 -56 16 -44Q0 -36 -18 -46Z', '#ffd673') +
        line('M2 -52L6 -62', '#5f3a1a', 4) +
        shape('M6 -60Q24 -74 38 -62Q22 -50 6 -60Z', '#2f9e44'),
    ),
    at(
      x + s * 0.7,
      table + h * 0.12,
      s * 0.5,
      shape('M-34 -10Q-30 -34 0 -30Q30 -26 46 -44Q40 -4 0 -2Q-26 0 -34 -10Z', '#e03131') +
        line('M-32 -14Q-42 -20 -44 -32', '#2f9e44', 6),
    ),
    at(
      x + s * 0.95,
      table + h * 0.04,
      s * 0.36,
      disc(0, -20, 22, '#f7f06d') +
        disc(0, -20, 17, '#fffbd1') +
        many(8, 1, (_, index) =>
          line(
            `M0 -20L${Math.cos((index * Math.PI) / 4) * 15} ${-20 + Math.sin((index * Math.PI) / 4) * 15}`,
            '#f2d64b',
            2,
          ),
        ),
    ),
    at(
      x - s * 1.05,
      table + h * 0.05,
      s * 0.4,
      shape('M-20 0L-16 -44Q0 -54 16 -44L20 0Z', '#f1e3d0') +
        many(5, 4, (random) =>
          line(
            `M${(random() - 0.5) * 16} -46Q${(random() - 0.5) * 40} -70 ${(random() - 0.5) * 56} -84`,
            '#2f9e44',
            4,
          ),
        ),
    ),
  ].join('');
};

/**
 * The mast's tip is the centre of the signal rings, the red lamp and its glow. The hill's outline
 * is built around the same x and foot, so the mast stays on its summit when either value changes.
 */
const signalHill: Scene = (w, h) => {
  const x = w * 0.56;
  const [foot, top] = [h * 0.66, h * 0.2];
  // Over the nine rings the stroke thins from 2.4 to 0.96 and the opacity drops from 0.75 to 0.15.
  // The opacity would fall below zero from the twelfth ring on, so check both formulas before
  // adding more. Odd rings are dotted and even ones have long dashes.
  return [
    wash([0, 0, w, h], ['#0b1033', '#2b2f77', '#8a4f9e', '#f07f7a', '#ffc98f']),
    stars(w, h * 0.4, 80, 9),
    many(
      9,
      3,
      (_, index) =>
        `<circle cx="${x}" cy="${top}" r="${h * (0.07 + index * 0.075)}" fill="none" stroke="#ffe3f0" stroke-width="${2.4 - index * 0.18}" opacity="${0.75 - index * 0.075}" stroke-dasharray="${index % 2 ? '2 9' : '40 6'}"/>`,
    ),
    hills(w, h, h * 0.78, h * 0.16, '#5b3a7c', 5),
    shape(
      `M-10 ${h}L-10 ${h * 0.86}Q${w * 0.3} ${h * 0.82} ${x - w * 0.08} ${foot}Q${x} ${foot - h * 0.03} ${x + w * 0.08} ${foot}Q${w * 0.8} ${h * 0.82} ${w + 10} ${h * 0.84}L${w + 10} ${h}Z`,
      '#1e1740',
    ),
    line(`M${x - h * 0.05} ${foot}L${x} ${top}L${x + h * 0.05} ${foot}`, '#120d2c', 3.4),
    many(9, 2, (_, index) => {
      // Splits the mast into nine equal bands, counted from the foot upwards.
      const part = index / 9;
      // Half the distance between the legs at the bottom of the band. The 0.05 must match the
      // spread of the legs in the line above, or the braces will not meet them.
      const half = h * 0.05 * (1 - part);
      // The same measure at the top of the band. For the last one it is exactly 0, so the braces
      // end in the tip.
      const next = h * 0.05 * (1 - (index + 1) / 9);
      // The lower and upper edge of the band. With a height of 1000 the first runs from 660 to
      // about 609, and the last ends at 200, which is the tip.
      const [y, ny] = [foot - part * (foot - top), foot - ((index + 1) / 9) * (foot - top)];
      // Two strokes cross from one leg at the lower edge to the opposite leg at the upper edge. A
      // band begins where the one below it ends, so the braces form an unbroken lattice.
      return line(
        `M${x - half} ${y}L${x + next} ${ny}M${x + half} ${y}L${x - next} ${ny}`,
        '#120d2c',
        1.6,
      );
    }),
    disc(x, top, h * 0.011, '#ff3b3b'),
    glow(x, top, h * 0.13, '#ff4a4a', 1),
    many(24, 7, (random) => {
      // Houses stay at least 0.04 of the width from the edges at their centre. The front hill is
      // painted after them and covers the lowest part of the slope.
      const px = w * (0.04 + random() * 0.92);
      const py = h * (0.88 + random() * 0.07);
      return at(
        px,
        py,
        h * 0.05,
        shape('M-30 0L-30 -26L0 -46L30 -26L30 0Z', '#0e0a24') + block(-9, -20, 16, 12, '#ffd07a'),
      );
    }),
    hills(w, h, h * 0.99, h * 0.05, '#080518', 3),
  ].join('');
};

/**
 * A magnifying glass lies over three mangoes on a plate, on patterned cloth. The handle is painted
 * before the lens and starts just inside the rim, so the two join without a gap. The tinted glass
 * and its rim repeat the same centre and radius and have to be moved as a pair.
 */
const mamaZawadi: Scene = (w, h) => {
  const x = w * 0.5;
  const s = Math.min(h * 0.56, w * 0.86);
  const y = h * 0.6;
  // Draws the fruit around its own origin, with shading, highlight and stalk over the body. The
  // caller's angle turns it as a whole, so the highlight turns with it.
  const mango = (px: number, py: number, size: number, turn: number) =>
    at(
      px,
      py,
      size,
      shape('M-30 6Q-32 -28 2 -32Q36 -30 32 4Q24 34 -4 32Q-26 28 -30 6Z', '#ff9f1c') +
        shape('M4 -32Q36 -30 32 4Q26 26 10 31Q26 -4 4 -32Z', '#e4572e') +
        shape('M-20 -8Q-16 -22 -2 -24Q-12 -14 -14 -2Z', '#ffd98a') +
        line('M2 -32L4 -40', '#5c3a1e', 4),
      turn,
    );
  // Every second row is shifted by 42, half the column step of 84, so the flowers are staggered.
  // An ellipse through the centre makes two opposite petals, so four of them give eight. The
  // remainder by 90 is zero for 0 and 90, which makes the upright cross dark red, and nonzero for
  // 45 and 135, which makes the diagonal one yellow.
  return [
    wash([0, 0, w, h], ['#e63e6d', '#e63e6d']),
    many(Math.ceil(w / 84) + 1, 1, (_, column) =>
      many(Math.ceil(h / 84) + 1, 1, (__, row) =>
        at(
          column * 84 + (row % 2) * 42,
          row * 84,
          60,
          [0, 45, 90, 135]
            .map(
              (turn) =>
                `<ellipse rx="44" ry="13" transform="rotate(${turn})" fill="${turn % 90 ? '#ffc145' : '#c4264f'}"/>`,
            )
            .join('') + disc(0, 0, 14, '#1b998b'),
        ),
      ),
    ),
    disc(x, y, s * 0.62, '#1b998b'),
    disc(x, y, s * 0.57, '#fff3d6'),
    mango(x - s * 0.24, y + s * 0.16, s * 0.42, -12),
    mango(x + s * 0.24, y + s * 0.2, s * 0.4, 16),
    mango(x, y - s * 0.06, s * 0.46, 4),
    line(`M${x + s * 0.2} ${y + s * 0.14}L${x + s * 0.52} ${y + s * 0.5}`, '#3a1f3d', s * 0.07),
    disc(x + s * 0.02, y - s * 0.06, s * 0.3, '#bff4ee', 'opacity=".35"'),
    `<circle cx="${x + s * 0.02}" cy="${y - s * 0.06}" r="${s * 0.3}" fill="none" stroke="#3a1f3d" stroke-width="${s * 0.045}"/>`,
    line(
      `M${x - s * 0.16} ${y - s * 0.18}A${s * 0.22} ${s * 0.22} 0 0 1 ${x - s * 0.02} ${y - s * 0.28}`,
      '#fff',
      s * 0.02,
    ),
  ].join('');
};

/**
 * A corridor in one-point perspective. The floor, ceiling, lamps and side panels all start at the
 * far door, whose centre and half sizes are set first. The door itself is painted after them and
 * covers their inner ends. The clock, the figure and her shadow then go on top.
 */
const wardNine: Scene = (w, h) => {
  const [x, y] = [w * 0.5, h * 0.47];
  // Half the width and half the height of the far door, both taken from the canvas height so that
  // its proportions stay the same on tall and wide formats.
  const [dw, dh] = [h * 0.1, h * 0.15];
  // The floor spreads from the door's lower corners to points outside the canvas, so no wall shows
  // in the bottom corners.
  const floor = `M${x - dw} ${y + dh}L${x + dw} ${y + dh}L${w * 1.1} ${h * 1.05}L${-w * 0.1} ${h * 1.05}Z`;
  return [
    wash([0, 0, w, h], ['#0d3b40', '#1d6b6c', '#0f4146']),
    shape(
      `M${x - dw} ${y - dh}L${x + dw} ${y - dh}L${w * 1.1} ${-h * 0.1}L${-w * 0.1} ${-h * 0.1}Z`,
      '#0a2e33',
    ),
    shape(floor, '#2f8f88'),
    many(5, 2, (_, index) => {
      // Squared depth places the ceiling lamps close together near the door and far apart near the
      // viewer: 0.04, 0.16, 0.36, 0.64 and 1.
      const near = ((index + 1) / 5) ** 2;
      // Moves from the ceiling's far edge at the door up to the top of the canvas. On a canvas
      // 1000 high the far edge is at 320, the first lamp at about 307 and the last at 0.
      const py = y - dh - near * (y - dh);
      const wide = dw * 0.5 + near * w * 0.2;
      // Draws a lamp and its reflection on the floor as a pair. The reflection is measured upwards
      // from the bottom edge with 0.88 of the lamp's own y, so the first lamp at 307 appears at
      // about 730 and the last at the bottom edge. Only the lamp is blurred, while the reflection
      // is wider and mostly transparent.
      return (
        blurred(
          2,
          shape(
            `M${x - wide} ${py}L${x + wide} ${py}L${x + wide * 1.14} ${py - 2 - near * h * 0.03}L${x - wide * 1.14} ${py - 2 - near * h * 0.03}Z`,
            '#dcfff5',
          ),
        ) +
        shape(
          `M${x - wide * 1.2} ${h - py * 0.88}L${x + wide * 1.2} ${h - py * 0.88}L${x + wide * 1.3} ${h - py * 0.88 + near * h * 0.03}L${x - wide * 1.3} ${h - py * 0.88 + near * h * 0.03}Z`,
          '#bdf5e6',
          'opacity=".35"',
        )
      );
    }),
    many(3, 4, (_, index) => {
      // Three steps of depth, about 0.17, 0.52 and 1. One pair of panels is drawn per step,
      // mirrored left and right by the sign of side.
      const near = ((index + 1) / 3) ** 1.6;
      return [-1, 1]
        .map((side) => {
          // The edge nearer to the viewer, and on the next line the edge nearer to the door. At
          // 1000 by 1000 the closest panel runs from 444 to 340 pixels off the centre. Both start
          // from the door's half width, so a panel never crosses the door.
          const px = x + side * (dw + near * (w * 0.5 - dw) * 0.86);
          const nx = x + side * (dw + near * (w * 0.5 - dw) * 0.6);
          const high = dh * 0.8 + near * h * 0.34;
          // The outer edge is taller than the inner one at both ends, which makes the panel
          // recede. The left side is dark and opaque and the right side is warm and slightly
          // see-through, so the light seems to come from one side.
          return shape(
            `M${px} ${y - high * 0.5}L${nx} ${y - high * 0.4}L${nx} ${y + high * 0.9}L${px} ${y + high * 1.2}Z`,
            side < 0 ? '#0b3237' : '#e9a15b',
            side < 0 ? '' : 'opacity=".85"',
          );
        })
        .join('');
    }),
    block(x - dw, y - dh, dw * 2, dh * 2, '#f4fff9'),
    glow(x, y, h * 0.42, '#e4fff4', 0.9),
    at(
      x,
      y - dh - h * 0.045,
      h * 0.07,
      disc(0, 0, 42, '#0a2529') +
        disc(0, 0, 35, '#f4fff9') +
        line('M0 0L18 12M0 0L0 -26', '#0a2529', 5),
    ),
    at(
      x + h * 0.02,
      h * 0.93,
      h * 0.46,
      woman('#062226', 'M-9 -74Q-16 -60 -10 -48M9 -74Q16 -60 10 -48') +
        shape('M-12 -80L12 -80L17 -24L-17 -24Z', '#0d3f44') +
        line('M-5 -80Q-6 -62 4 -60', '#8ff0d8', 1.6),
    ),
    shape(
      `M${x - h * 0.12} ${h * 0.93}L${x + h * 0.16} ${h * 0.93}L${x + h * 0.3} ${h}L${x - h * 0.2} ${h}Z`,
      '#06262a',
      'opacity=".45"',
    ),
  ].join('');
};

/**
 * The animals are ordered by depth: the giraffe behind, the elephant over it, the mouse in front.
 * Their offsets are in units of s, so they keep overlapping in the same way at any size. Parts
 * within an animal follow the same rule, for example the head over the ears and the trunk over the
 * head.
 */
const temboFriends: Scene = (w, h) => {
  const ground = h * 0.76;
  const x = w * 0.5;
  const s = Math.min(h * 0.46, w * 0.66);
  // Twelve rays stand 30 degrees apart and start at 0.11 of the height from the sun's centre,
  // leaving a gap around the disc of 0.09. The small table below it holds x, y and a scale for the
  // two clouds, and the three discs of a cloud use that scale for both their distance and their
  // radius.
  return [
    wash([0, 0, w, h], ['#58c9f3', '#a6e9ff', '#fff6c9']),
    disc(w * 0.84, h * 0.16, h * 0.09, '#ffd93d'),
    many(12, 1, (_, index) =>
      line(
        `M${w * 0.84 + Math.cos((index * Math.PI) / 6) * h * 0.11} ${h * 0.16 + Math.sin((index * Math.PI) / 6) * h * 0.11}L${w * 0.84 + Math.cos((index * Math.PI) / 6) * h * 0.145} ${h * 0.16 + Math.sin((index * Math.PI) / 6) * h * 0.145}`,
        '#ffd93d',
        5,
      ),
    ),
    [
      [0.18, 0.14, 1],
      [0.52, 0.08, 0.7],
    ]
      .map(
        ([px = 0, py = 0, size = 1]) =>
          disc(w * px, h * py, h * 0.045 * size, '#fff') +
          disc(w * px + h * 0.05 * size, h * (py - 0.015), h * 0.055 * size, '#fff') +
          disc(w * px + h * 0.11 * size, h * py, h * 0.042 * size, '#fff'),
      )
      .join(''),
    hills(w, h, ground, h * 0.12, '#8edb6a', 3, 0.1),
    hills(w, h, ground + h * 0.07, h * 0.09, '#5dbf55', 8, 0.1),
    at(
      x + s * 0.66,
      ground + h * 0.06,
      s * 1.25,
      [
        line('M-8 0L-8 -40M10 0L10 -40', '#f5b83d', 6),
        '<ellipse cx="2" cy="-44" rx="20" ry="13" fill="#ffc94d"/>',
        line('M-10 -50L-20 -92', '#ffc94d', 10),
        '<ellipse cx="-26" cy="-95" rx="12" ry="7.5" fill="#ffd873"/>',
        line('M-18 -101L-17 -109M-23 -102L-23 -110', '#c98128', 2.4) +
          disc(-17, -110, 2.4, '#c98128') +
          disc(-23, -111, 2.4, '#c98128'),
        disc(-24, -97, 2, '#2b2230'),
        many(11, 3, (random) =>
          disc(-10 + random() * 26, -52 + random() * 15, 2 + random() * 1.6, '#d98b2b'),
        ),
        disc(-15, -64, 2.2, '#d98b2b') +
          disc(-17, -76, 2, '#d98b2b') +
          disc(-12, -56, 2, '#d98b2b'),
      ].join(''),
    ),
    at(
      x - s * 0.12,
      ground + h * 0.12,
      s,
      [
        block(-32, -30, 17, 30, '#6f8fd6', 'rx="7"') + block(14, -30, 17, 30, '#6f8fd6', 'rx="7"'),
        '<ellipse cx="0" cy="-46" rx="38" ry="31" fill="#7fa2ea"/>',
        '<ellipse cx="-33" cy="-76" rx="22" ry="25" fill="#6f8fd6"/><ellipse cx="-33" cy="-76" rx="14" ry="17" fill="#ffb3c7"/>',
        '<ellipse cx="31" cy="-76" rx="22" ry="25" fill="#6f8fd6"/><ellipse cx="31" cy="-76" rx="14" ry="17" fill="#ffb3c7"/>',
        disc(0, -76, 29, '#8fb0f2'),
        line('M0 -66Q0 -40 14 -38Q24 -38 22 -48', '#8fb0f2', 12),
        disc(-10, -82, 5.6, '#fff') +
          disc(10, -82, 5.6, '#fff') +
          disc(-9, -81, 3.2, '#2b2230') +
          disc(11, -81, 3.2, '#2b2230'),
        disc(-18, -70, 4.4, '#ff9db8', 'opacity=".8"') +
          disc(19, -70, 4.4, '#ff9db8', 'opacity=".8"'),
      ].join(''),
    ),
    at(
      x - s * 0.78,
      ground + h * 0.14,
      s * 0.46,
      [
        '<ellipse cx="0" cy="-22" rx="22" ry="23" fill="#c9a27c"/><ellipse cx="0" cy="-16" rx="12" ry="14" fill="#f3dcc0"/>',
        disc(-15, -58, 13, '#c9a27c') +
          disc(15, -58, 13, '#c9a27c') +
          disc(-15, -58, 7.5, '#ffb3c7') +
          disc(15, -58, 7.5, '#ffb3c7'),
        disc(0, -46, 18, '#d9b38c') +
          disc(-6, -49, 3, '#2b2230') +
          disc(6, -49, 3, '#2b2230') +
          disc(0, -41, 3, '#ff7d9c'),
        line('M20 -8Q44 -4 40 -26', '#c9a27c', 4),
      ].join(''),
    ),
    many(26, 5, (random) =>
      disc(
        random() * w,
        h * (0.87 + random() * 0.12),
        3 + random() * 3,
        ['#ff7d9c', '#fff', '#ffd93d'][Math.floor(random() * 3)] ?? '',
      ),
    ),
  ].join('');
};

/**
 * Three dyed cloths hang from a line across the yard. The line is painted before them, so their
 * top edges cover it. Their top heights are set by hand to match the sag of the line, so a change
 * to its curve calls for new values there.
 */
const houseOfIndigo: Scene = (w, h) => {
  // Draws a cloth from its outline and five darker folds. It needs two colours, one for the cloth
  // and one for the folds. The seed goes to many for the folds and also decides the length of the
  // cloth.
  const cloth = (x: number, wide: number, top: number, colours: string[], seed: number) => {
    // The remainder by 3 gives three possible lengths. Seed 2 hangs down to 0.9 of the height,
    // seed 4 to 0.88 and seed 3 to 0.86, so a new seed can change the hem as well as the folds.
    const bottom = h * (0.86 + (seed % 3) * 0.02);
    // The lower corners are drawn in a little from the upper ones, by 0.06 of the cloth's width on
    // the left and 0.03 on the right, so the sides fall at a slight angle.
    const [a, b] = [x + wide * 0.06, x + wide * 0.97];
    // The outline runs along the top, down the right side, back along the hem and up the left. The
    // T command mirrors the previous curve, which turns the hem into a wave. In a fold, only the
    // middle of its left edge moves at random, by up to 0.05 of the cloth's width either way, so
    // folds keep their order from left to right.
    return (
      shape(
        `M${x} ${top}Q${x + wide / 2} ${top + h * 0.03} ${x + wide} ${top}Q${b + w * 0.02} ${h * 0.5} ${b} ${bottom}Q${x + wide * 0.7} ${bottom - h * 0.03} ${x + wide * 0.5} ${bottom}T${a} ${bottom}Q${a - w * 0.02} ${h * 0.5} ${x} ${top}Z`,
        colours[0] ?? '',
      ) +
      many(5, seed, (random, index) =>
        shape(
          `M${x + wide * (0.1 + index * 0.18)} ${top + h * 0.02}Q${x + wide * (0.14 + index * 0.18 + (random() - 0.5) * 0.1)} ${h * 0.5} ${x + wide * (0.12 + index * 0.17)} ${bottom - h * 0.015}L${x + wide * (0.19 + index * 0.17)} ${bottom - h * 0.015}Q${x + wide * (0.2 + index * 0.18)} ${h * 0.5} ${x + wide * (0.15 + index * 0.18)} ${top + h * 0.02}Z`,
          colours[1] ?? '',
          'opacity=".55"',
        ),
      )
    );
  };
  // The group with reduced opacity is opened and closed by separate entries of the list, so the
  // dye pot between them must stay there, and neither tag may be removed on its own.
  return [
    wash([0, 0, w, h], ['#ffe9c2', '#ffd19a', '#f2a65e']),
    disc(w * 0.3, h * 0.3, h * 0.13, '#fff8e0'),
    glow(w * 0.3, h * 0.3, h * 0.5, '#fff4d0', 0.9),
    shape(
      `M0 ${h * 0.86}L0 ${h * 0.44}L${w * 0.1} ${h * 0.44}L${w * 0.1} ${h * 0.52}L${w * 0.24} ${h * 0.52}L${w * 0.24} ${h * 0.86}Z`,
      '#d98e54',
    ),
    at(w * 0.92, h * 0.88, h * 0.62, palm('#9c5a35')),
    block(0, h * 0.86, w, h * 0.2, '#b96a3a'),
    line(`M0 ${h * 0.2}Q${w * 0.5} ${h * 0.25} ${w} ${h * 0.17}`, '#5a3320', 2.4),
    cloth(w * 0.02, w * 0.25, h * 0.215, ['#2a4fb8', '#1b3690'], 2),
    cloth(w * 0.66, w * 0.32, h * 0.21, ['#16307f', '#0d1f5c'], 4),
    cloth(w * 0.3, w * 0.33, h * 0.225, ['#3f73e0', '#2450b4'], 3),
    at(
      w * 0.56,
      h * 0.93,
      h * 0.52,
      woman('#140d2c', 'M-9 -74L-17 -103M9 -74L19 -101') +
        shape('M-10 -84Q0 -104 12 -92L18 -60L10 -50Z', '#1d3fb0'),
    ),
    block(0, h * 0.925, w, h * 0.08, '#7a3f24'),
    '<g opacity=".9">',
    at(
      w * 0.22,
      h * 0.965,
      h * 0.17,
      `${shape('M-46 0L-40 -44L40 -44L46 0Z', '#4a2616')}<ellipse cx="0" cy="-44" rx="40" ry="9" fill="#1f46c4"/>`,
    ),
    '</g>',
  ].join('');
};

/**
 * The light beams are painted before the mist, the rock and the tower, so the mist softens them
 * and the tower covers their starting points. The lamp glow comes after the tower. Foam and
 * glitter lie at the rock's base, and rain is the last layer.
 */
const lanternRock: Scene = (w, h) => {
  const sea = h * 0.74;
  const x = w * 0.52;
  const foot = h * 0.52;
  // The lamp's y, which has to agree with the tower placed at foot with a size of 0.34 of the
  // height. On a canvas 1000 high, foot is 520 and the lamp 220. Resizing the tower without this
  // would detach the beams and the glow.
  const lamp = foot - h * 0.3;
  return [
    wash([0, 0, w, sea], ['#08191d', '#123338', '#2c5f5f', '#8fa98c']),
    clouds([0, 0, w, h * 0.5], '#0b1f24', 21, { strength: 1, stretch: 4, size: 1.4 }),
    shape(
      `M${x} ${lamp - 2}L${-w * 0.3} ${lamp - h * 0.16}L${-w * 0.3} ${lamp + h * 0.04}Z`,
      '#ffe9a8',
      'opacity=".3"',
    ),
    shape(
      `M${x} ${lamp + 2}L${w * 1.3} ${lamp + h * 0.2}L${w * 1.3} ${lamp}Z`,
      '#ffe9a8',
      'opacity=".22"',
    ),
    mist(w, h * 0.6, h * 0.2, '#b9cdb4', 0.5),
    wash([0, sea, w, h - sea], ['#3d6a66', '#153a3f', '#061417']),
    shape(
      `M${x - h * 0.24} ${h * 0.86}L${x - h * 0.17} ${h * 0.68}L${x - h * 0.1} ${h * 0.63}L${x - h * 0.07} ${foot}L${x + h * 0.08} ${foot}L${x + h * 0.11} ${h * 0.61}L${x + h * 0.2} ${h * 0.72}L${x + h * 0.26} ${h * 0.86}Z`,
      '#0a1c20',
    ),
    shape(
      `M${x + h * 0.01} ${foot}L${x + h * 0.08} ${foot}L${x + h * 0.11} ${h * 0.61}L${x + h * 0.2} ${h * 0.72}L${x + h * 0.26} ${h * 0.86}L${x + h * 0.06} ${h * 0.7}Z`,
      '#1d3f42',
    ),
    at(x, foot + 2, h * 0.34, lighthouse('#122a2e', '#fff3c4')),
    glow(x, lamp, h * 0.16, '#ffe9a8', 1),
    at(
      x - h * 0.045,
      foot + 1,
      h * 0.06,
      person('#061417', 'M-11 -74L-26 -92M11 -74Q17 -58 14 -40'),
    ),
    many(60, 5, (random) =>
      disc(
        x + (random() - 0.5) * h * 0.64,
        h * (0.82 + random() * 0.07),
        1 + random() * h * 0.012,
        '#dfeee2',
        `opacity="${0.2 + random() * 0.5}"`,
      ),
    ),
    glitter(x, h * 0.87, h, w * 0.2, '#ffe9a8', 4),
    rain(w, h, 90, '#cfe3dc', 6),
  ].join('');
};

/**
 * Stage lights cross behind three musicians, with the crowd in front. The beams end at the stage
 * edge, and the stage block painted after them covers whatever the blur spreads below it.
 */
const backbeatCity: Scene = (w, h) => {
  const stage = h * 0.74;
  const x = w * 0.5;
  // The beam starts as a point 10 pixels above the canvas and is 0.22 of the height wide at the
  // stage. The lean shifts only the lower end, so a positive value tilts it to the right. Screen
  // blending can only lighten what lies beneath, so crossing beams grow brighter instead of
  // covering each other.
  const beam = (px: number, lean: number, colour: string) =>
    shape(
      `M${px} -10L${px + lean - h * 0.11} ${stage}L${px + lean + h * 0.11} ${stage}Z`,
      colour,
      'opacity=".4" style="mix-blend-mode:screen"',
    );
  // The outer beams lean inwards: the one starting at 0.1 of the width lands at 0.4 and the one at
  // 0.92 lands at 0.62. The right-hand player holds the same instrument outline as the left one,
  // flipped by a negative horizontal scale around the player's own centre, so the two face each
  // other.
  return [
    wash([0, 0, w, h], ['#0a0524', '#2d0b57', '#8a1f7d', '#ff5d8f']),
    blurred(
      5,
      beam(w * 0.1, w * 0.3, '#39d0ff'),
      beam(w * 0.32, -w * 0.1, '#ff3da5'),
      beam(w * 0.5, w * 0.02, '#fff0a8'),
      beam(w * 0.7, w * 0.08, '#8d5cff'),
      beam(w * 0.92, -w * 0.3, '#39d0ff'),
    ),
    glow(x, stage - h * 0.16, h * 0.4, '#ffe3f4', 0.7),
    bokeh([0, 0, w, h * 0.5], 24, ['#ff8fc7', '#7be3ff', '#ffe9a8'], 6, h * 0.02),
    block(0, stage, w, h, '#12062b'),
    at(
      x,
      stage + 3,
      h * 0.38,
      woman('#0b031c', 'M-9 -74Q-20 -70 -8 -84M9 -74L26 -98') +
        line('M-6 -86L-2 -86', '#ffe3f4', 3) +
        line('M-14 0L-10 -86', '#0b031c', 1.6),
    ),
    at(
      x - h * 0.25,
      stage + 3,
      h * 0.35,
      person('#0b031c', 'M-11 -74Q-22 -58 2 -52M11 -74Q24 -62 26 -56') +
        at(
          6,
          -48,
          100,
          shape('M-16 -8Q-20 12 0 10Q10 8 10 -4L46 -18L44 -24L6 -12Q-8 -18 -16 -8Z', '#ff3da5'),
        ),
    ),
    at(
      x + h * 0.25,
      stage + 3,
      h * 0.35,
      `${person('#0b031c', 'M-11 -74Q-24 -62 -26 -56M11 -74Q22 -58 -2 -52')}<g transform="scale(-1 1)">${at(6, -48, 100, shape('M-16 -8Q-20 12 0 10Q10 8 10 -4L46 -18L44 -24L6 -12Q-8 -18 -16 -8Z', '#39d0ff'))}</g>`,
    ),
    many(34, 7, (random, index) => {
      // Evenly spaced from edge to edge, with up to 10 pixels of random shift to either side so
      // that the row does not look regular.
      const px = (index / 33) * w + (random() - 0.5) * 20;
      const py = h * (0.93 + random() * 0.05);
      // A little over half of the crowd raise their arms. The extra random draw for the left arm
      // happens only in that case, so the number of draws differs from person to person, and
      // changing the 0.55 can also alter the people who follow.
      const arms =
        random() < 0.55
          ? line(
              `M${px - 9} ${py + 8}L${px - 12 - random() * 6} ${py - h * 0.07}M${px + 9} ${py + 8}L${px + 12} ${py - h * 0.06}`,
              '#05010f',
              5,
            )
          : '';
      return (
        disc(px, py, h * 0.026, '#05010f') +
        block(px - 14, py + 6, 28, h * 0.1, '#05010f', 'rx="8"') +
        arms
      );
    }),
  ].join('');
};

/**
 * The crowd, stands and masts are finished before the grass is painted, and the grass then cuts
 * them off at the far touchline. The ball is a white disc with a dark patch at the same centre, so
 * both must be moved together.
 */
const finalWhistle: Scene = (w, h) => {
  const pitch = h * 0.66;
  // Draws a floodlight mast with its lamps. The side is 1 or -1 and gives the direction in which
  // the mast leans, so the left and right masts both tilt towards the middle of the pitch.
  const lamps = (px: number, side: number) =>
    line(`M${px} ${pitch}L${px + side * w * 0.02} ${h * 0.18}`, '#0a1a20', 5) +
    many(12, 1, (_, index) => {
      // Arranges twelve lamps in four columns and three rows. The remainder by 4 selects the
      // column, and subtracting 1.5 centres the four around px. Index 6 is in the third column of
      // the second row: 0.015 of the height to the right, at 0.147 of the height.
      const [lx, ly] = [
        px + ((index % 4) - 1.5) * h * 0.03,
        h * 0.12 + Math.floor(index / 4) * h * 0.027,
      ];
      return disc(lx, ly, h * 0.01, '#fff') + glow(lx, ly, h * 0.09, '#dffcff', 0.5);
    });
  // Only odd indexes draw a lighter mowing stripe, which leaves the base colour between them. The
  // stripes cover 0.15 to 0.85 of the width at the far line and -0.3 to 1.3 at the bottom, which
  // creates the perspective. Stripe 1, for instance, runs from 0.25 to 0.35 at the top and from
  // about -0.07 to 0.16 at the bottom.
  return [
    wash([0, 0, w, pitch], ['#041019', '#0a2a3b', '#12584f']),
    shape(
      `M0 ${h * 0.46}Q${w * 0.5} ${h * 0.56} ${w} ${h * 0.46}L${w} ${pitch}L0 ${pitch}Z`,
      '#0a2129',
    ),
    many(320, 3, (random) =>
      disc(
        random() * w,
        h * (0.505 + random() * 0.13),
        1.5 + random() * 1.2,
        ['#ffd166', '#e63946', '#f1faee', '#457b9d'][Math.floor(random() * 4)] ?? '',
        'opacity=".65"',
      ),
    ),
    lamps(w * 0.12, 1),
    lamps(w * 0.88, -1),
    wash([0, pitch, w, h - pitch], ['#2f9e58', '#1b7a41', '#0b4a27']),
    many(7, 2, (_, index) =>
      index % 2
        ? shape(
            `M${w * (index / 7) * 0.7 + w * 0.15} ${pitch}L${w * ((index + 1) / 7) * 0.7 + w * 0.15} ${pitch}L${w * ((index + 1) / 7) * 1.6 - w * 0.3} ${h}L${w * (index / 7) * 1.6 - w * 0.3} ${h}Z`,
            '#3bb36a',
            'opacity=".5"',
          )
        : '',
    ),
    line(`M0 ${pitch + h * 0.05}L${w} ${pitch + h * 0.05}`, '#eafff0', 2),
    `<ellipse cx="${w / 2}" cy="${h * 0.88}" rx="${h * 0.34}" ry="${h * 0.07}" fill="none" stroke="#eafff0" stroke-width="2.6"/>`,
    glow(w * 0.5, h * 0.6, h * 0.45, '#d9fff0', 0.4),
    shape(
      `M${w * 0.5} ${h * 0.9}l${h * 0.24} ${h * 0.06}l${-h * 0.06} ${h * 0.01}l${-h * 0.2} ${-h * 0.05}Z`,
      '#06301a',
      'opacity=".5"',
    ),
    at(
      w * 0.49,
      h * 0.9,
      h * 0.46,
      [
        disc(-3, -91, 7.5, '#04141a'),
        shape('M-13 -80Q-2 -86 9 -80L10 -50L-10 -50Z', '#e63946'),
        line('M-11 -76L-30 -66L-38 -78M8 -76L28 -84L36 -72', '#04141a', 5.4),
        shape('M-11 -52L11 -52L15 -34L2 -34L0 -40L-12 -32Z', '#f1faee'),
        line('M-3 -84L-3 -78', '#04141a', 6),
        line('M-6 -36L-3 -19L-9 -1L-3 0M8 -36L22 -24L40 -15L44 -20', '#04141a', 7),
      ].join(''),
    ),
    disc(w * 0.49 + h * 0.28, h * 0.72, h * 0.03, '#ffffff'),
    at(
      w * 0.49 + h * 0.28,
      h * 0.72,
      h * 0.06,
      shape('M0 -16L15 -5L9 13L-9 13L-15 -5Z', '#14242b'),
    ),
  ].join('');
};

/**
 * Three ranges go from pale and distant to green and near, followed by the climb with its hairpin
 * road and the rider on the road in front. The hill and the bends are measured in heights from the
 * centre, so the road stays on the hill when the width changes.
 */
const mountainStage: Scene = (w, h) => {
  const x = w * 0.5;
  // The mountain road is stroked twice along the same points, first as wide grey asphalt and then
  // as a thin dashed centre line. The two point lists must stay identical. The bends swing wider
  // as they come down, from 0.12 of the height at the top to 0.3 at the bottom.
  return [
    wash([0, 0, w, h], ['#2b77c9', '#7fc4ee', '#ffe3b0']),
    clouds([0, h * 0.04, w, h * 0.4], '#ffffff', 25, { strength: 0.9, stretch: 3 }),
    hills(w, h, h * 0.54, h * 0.36, ['#ffffff', '#8fb6d9', '#5b86b8'], 11, 1),
    hills(w, h, h * 0.66, h * 0.26, ['#5b9a78', '#2f6b57'], 4, 0.7),
    hills(w, h, h * 0.86, h * 0.12, ['#77b55a', '#3c7a45'], 9, 0.3),
    shape(
      `M${x - h * 0.62} ${h}Q${x - h * 0.2} ${h * 0.66} ${x - h * 0.06} ${h * 0.49}Q${x + h * 0.03} ${h * 0.42} ${x + h * 0.13} ${h * 0.5}Q${x + h * 0.3} ${h * 0.7} ${x + h * 0.66} ${h}Z`,
      '#4d9457',
    ),
    line(
      `M${x + h * 0.02} ${h * 0.47}L${x + h * 0.12} ${h * 0.53}L${x - h * 0.14} ${h * 0.585}L${x + h * 0.2} ${h * 0.66}L${x - h * 0.24} ${h * 0.75}L${x + h * 0.3} ${h * 0.88}`,
      '#3f4a5a',
      h * 0.019,
    ),
    line(
      `M${x + h * 0.02} ${h * 0.47}L${x + h * 0.12} ${h * 0.53}L${x - h * 0.14} ${h * 0.585}L${x + h * 0.2} ${h * 0.66}L${x - h * 0.24} ${h * 0.75}L${x + h * 0.3} ${h * 0.88}`,
      '#ffffff',
      1,
      'stroke-dasharray="6 8"',
    ),
    shape(
      `M-10 ${h}L-10 ${h * 0.9}Q${w * 0.5} ${h * 0.84} ${w + 10} ${h * 0.9}L${w + 10} ${h}Z`,
      '#39424f',
    ),
    at(
      x,
      h * 0.945,
      h * 0.32,
      [
        '<g fill="none" stroke="#14161f" stroke-width="3.4"><circle cx="-34" cy="-17" r="17"/><circle cx="34" cy="-17" r="17"/></g>',
        line(
          'M-34 -17L-12 -44L22 -44L2 -17L-12 -44M2 -17L-34 -17M22 -44L34 -17M22 -44L20 -52L32 -52',
          '#e63946',
          3,
        ),
        line('M-14 -50L-8 -30L4 -12M-14 -50L4 -38L-2 -20', '#14161f', 6.4),
        shape('M-22 -54Q-12 -84 16 -82L20 -74Q2 -70 -6 -48Z', '#ffd166'),
        line('M14 -78L22 -62L30 -54', '#8a5433', 5),
        disc(23, -88, 7.4, '#8a5433') + shape('M14 -89Q18 -101 31 -96Q36 -92 33 -89Z', '#e63946'),
      ].join(''),
    ),
  ].join('');
};

/**
 * Two gloves meet in front of the ring ropes. The ropes and the dust are painted first, and the
 * second glove follows the first, so it lies on top where they touch.
 */
const counterpunch: Scene = (w, h) => {
  const x = w * 0.5;
  const s = Math.min(h * 0.62, w * 0.86);
  // The spotlight is a tenth of the height wide at the top and as wide as the canvas is high at
  // the bottom. The three ropes are spread into the list from an array because each needs a fixed
  // colour of its own. The control point of a rope lies 0.035 of the height lower than its ends,
  // but a quadratic curve goes only halfway, so the rope sags by 0.0175.
  return [
    wash([0, 0, w, h], ['#0a0a10', '#1c1a28', '#08080c']),
    shape(
      `M${x - h * 0.05} 0L${x + h * 0.05} 0L${x + h * 0.5} ${h}L${x - h * 0.5} ${h}Z`,
      '#ffe4b8',
      'opacity=".2"',
    ),
    glow(x, h * 0.48, h * 0.5, '#ff8a5c', 0.45),
    many(130, 4, (random) =>
      disc(
        x + (random() - 0.5) * h * 0.8,
        random() * h * 0.9,
        0.5 + random() * 1.5,
        '#fff1d6',
        `opacity="${0.15 + random() * 0.5}"`,
      ),
    ),
    ...[0.66, 0.76, 0.86].map((y, index) =>
      line(
        `M-10 ${h * y}Q${x} ${h * (y + 0.035)} ${w + 10} ${h * y}`,
        ['#d7263d', '#f1f1f1', '#2a6fdb'][index] ?? '',
        h * 0.017,
      ),
    ),
    at(
      x,
      h * 0.46,
      s,
      [
        line('M-8 -80Q-20 -56 -18 -34M6 -80Q18 -58 20 -30', '#f1e3d0', 2.6),
        shape('M-40 -34Q-44 -44 -30 -46L-8 -46Q0 -44 -2 -34L-2 -26L-40 -26Z', '#f1e3d0'),
        shape('M-42 -26L-2 -26Q8 -18 6 4Q6 30 -20 32Q-46 32 -48 6Q-50 -14 -42 -26Z', '#d7263d'),
        shape('M-2 -18Q14 -16 12 2Q8 14 -4 8Q-10 -6 -2 -18Z', '#a8172c'),
        shape('M-40 -16Q-34 -22 -24 -21Q-38 -10 -38 6Q-46 -4 -40 -16Z', '#ff8b94', 'opacity=".8"'),
        shape('M10 -24Q8 -36 22 -38L42 -36Q52 -34 48 -22L48 -16L10 -18Z', '#e5d5bf'),
        shape('M10 -18L48 -16Q60 -6 56 16Q52 42 26 40Q2 36 4 10Q4 -8 10 -18Z', '#c11f35'),
        shape('M48 -8Q62 -4 58 12Q52 24 42 16Q38 2 48 -8Z', '#8f1226'),
        shape('M16 -8Q20 -14 28 -13Q16 -2 16 14Q8 4 16 -8Z', '#ff8b94', 'opacity=".7"'),
      ].join(''),
    ),
  ].join('');
};

/**
 * Three runners share one figure and one vest outline and differ in vest colour, position and
 * size. The vest is appended after the body so that it covers the torso. The middle runner is the
 * largest, and the gaps to the others are fractions of the height, so the group does not drift
 * apart on wide covers.
 */
const marathonQueens: Scene = (w, h) => {
  const ground = h * 0.76;
  // The bars are painted over the sun in one of the sky's colours, so they seem to cut slices out
  // of it. They get thinner upwards, from 0.014 of the height to 0.006. The final fade darkens the
  // foreground, over the road and the dust.
  return [
    wash([0, 0, w, h], ['#5b2a86', '#c9417c', '#ff7e5f', '#ffc46b']),
    disc(w * 0.5, ground - h * 0.2, h * 0.25, '#ffe9a8'),
    glow(w * 0.5, ground - h * 0.2, h * 0.6, '#ffd98a', 0.6),
    many(5, 2, (_, index) =>
      block(
        0,
        ground - h * (0.03 + index * 0.05),
        w,
        h * (0.014 - index * 0.002),
        '#ff7e5f',
        'opacity=".8"',
      ),
    ),
    hills(w, h, ground, h * 0.12, '#8d2f6b', 7, 0.5),
    mist(w, ground - h * 0.1, h * 0.16, '#ffd7a8', 0.6),
    shape(
      `M-10 ${h}L-10 ${ground + h * 0.09}Q${w * 0.5} ${ground - h * 0.01} ${w + 10} ${ground + h * 0.05}L${w + 10} ${h}Z`,
      '#2c0f3d',
    ),
    at(
      w * 0.5 - h * 0.25,
      ground + h * 0.05,
      h * 0.33,
      runner('#1c0829') + shape('M2 -82L14 -78L8 -50L-8 -50Z', '#17a2a2'),
    ),
    at(
      w * 0.5,
      ground + h * 0.035,
      h * 0.36,
      runner('#1c0829') + shape('M2 -82L14 -78L8 -50L-8 -50Z', '#ffd23f'),
    ),
    at(
      w * 0.5 + h * 0.26,
      ground + h * 0.04,
      h * 0.32,
      runner('#1c0829') + shape('M2 -82L14 -78L8 -50L-8 -50Z', '#ff4f6d'),
    ),
    many(50, 6, (random) =>
      disc(
        w * random(),
        ground + h * (0.03 + random() * 0.03),
        1 + random() * 2.4,
        '#ffd7a8',
        'opacity=".4"',
      ),
    ),
    wash([0, h * 0.84, w, h * 0.16], [['#12041c', 0, 0], '#12041c']),
  ].join('');
};

/**
 * The player, the ball and the basket are placed from one x in fractions of the height, so the
 * leap keeps its shape on any canvas. The sun and the skylines are positioned separately.
 */
const courtKings: Scene = (w, h) => {
  // On a tall canvas the group moves a further 0.05 of the height to the right. At 1000 by 1500 x
  // becomes 520 plus 75, so 595, while at 1500 by 1000 it stays at 780. A square canvas counts as
  // wide here.
  const x = w * 0.52 + (h > w ? h * 0.05 : 0);
  // The net's strands start 0.0235 of the height apart along the rim and end 0.015 apart, so the
  // net narrows downwards. The seams of the ball repeat its centre and radius in absolute numbers:
  // 0.124 and 0.036 are 0.08 plus and minus the radius 0.044. Moving the ball means recalculating
  // them.
  return [
    wash([0, 0, w, h], ['#ff9e3d', '#ff6b3d', '#d93a5b', '#5c1d5c']),
    disc(w * 0.36, h * 0.36, h * 0.2, '#ffe08a'),
    skyline(w, h * 0.8, h * 0.3, '#a12a58', 4, { wide: 44 }),
    skyline(w, h * 0.84, h * 0.17, '#5c1747', 12, { wide: 52, windows: '#ffcf7a' }),
    block(0, h * 0.83, w, h, '#2a0d2e'),
    line(
      `M${x + h * 0.36} ${h * 0.95}L${x + h * 0.36} ${h * 0.34}L${x + h * 0.2} ${h * 0.3}`,
      '#1a0720',
      h * 0.02,
    ),
    shape(
      `M${x + h * 0.08} ${h * 0.16}L${x + h * 0.27} ${h * 0.12}L${x + h * 0.27} ${h * 0.4}L${x + h * 0.08} ${h * 0.42}Z`,
      '#fff3df',
    ),
    line(
      `M${x + h * 0.13} ${h * 0.27}L${x + h * 0.21} ${h * 0.255}L${x + h * 0.21} ${h * 0.345}L${x + h * 0.13} ${h * 0.355}Z`,
      '#d93a5b',
      3.4,
    ),
    `<ellipse cx="${x + h * 0.02}" cy="${h * 0.375}" rx="${h * 0.075}" ry="${h * 0.018}" fill="none" stroke="#ff4a1f" stroke-width="5"/>`,
    many(7, 1, (_, index) =>
      line(
        `M${x - h * 0.05 + index * h * 0.0235} ${h * 0.385}L${x - h * 0.025 + index * h * 0.015} ${h * 0.49}`,
        '#fff',
        1.6,
        'opacity=".9"',
      ),
    ),
    line(
      `M${x - h * 0.04} ${h * 0.42}L${x + h * 0.08} ${h * 0.42}M${x - h * 0.035} ${h * 0.455}L${x + h * 0.07} ${h * 0.455}`,
      '#fff',
      1.4,
      'opacity=".9"',
    ),
    at(
      x - h * 0.27,
      h * 0.95,
      h * 0.46,
      [
        disc(4, -100, 7.5, '#14041b'),
        shape('M-7 -90L10 -92L12 -60L-8 -58Z', '#17a2a2'),
        line('M8 -88L26 -108L34 -128M-5 -86L-18 -70L-12 -56', '#14041b', 5.6),
        shape('M-9 -60L13 -62L16 -42L3 -42L1 -48L-10 -40Z', '#fff3df'),
        line('M9 -44L16 -26L6 -8L12 -5M-5 -44L-18 -30L-30 -14L-28 -8', '#14041b', 7),
      ].join(''),
    ),
    disc(x - h * 0.08, h * 0.29, h * 0.044, '#ff8a2b'),
    `<g fill="none" stroke="#5c1d1d" stroke-width="1.8"><circle cx="${x - h * 0.08}" cy="${h * 0.29}" r="${h * 0.044}"/><path d="M${x - h * 0.124} ${h * 0.29}L${x - h * 0.036} ${h * 0.29}M${x - h * 0.08} ${h * 0.246}L${x - h * 0.08} ${h * 0.334}"/></g>`,
  ].join('');
};

/**
 * A rally car races left along a dirt track. The blurred dust is painted before the car so that it
 * trails behind it, and the flying grit comes after it. Both are placed to the right of the centre
 * in units of s, so they stay behind the car at any scale.
 */
const apex: Scene = (w, h) => {
  const ground = h * 0.6;
  const x = w * 0.5;
  const s = Math.min(h * 0.46, w * 0.72);
  // The dust puffs move in even steps from 0.35 to 1.7 of s, with only their height and radius
  // left to chance. The car is one drawing tilted by the last argument, so its shadow, wheels,
  // lamps and number turn with it. The number is real text, so its look depends on the font being
  // available where the SVG is shown.
  return [
    wash([0, 0, w, h], ['#1aa3c9', '#8fdcea', '#ffe6ad']),
    disc(w * 0.78, h * 0.18, h * 0.07, '#fffbe3'),
    glow(w * 0.78, h * 0.18, h * 0.3, '#fff3c0', 0.8),
    hills(w, h, ground, h * 0.2, ['#c98a6a', '#9c5b50'], 6, 0.9),
    hills(w, h, ground + h * 0.06, h * 0.08, '#d99a52', 3, 0.2),
    wash([0, ground + h * 0.02, w, h], ['#e8b060', '#c47a36', '#7a3f20']),
    shape(
      `M${x + w * 0.3} ${ground + h * 0.03}Q${x + w * 0.46} ${ground + h * 0.12} ${x + w * 0.02} ${h * 0.76}Q${x - w * 0.4} ${h * 0.86} ${-w * 0.1} ${h}L${w * 0.95} ${h}Q${x + w * 0.7} ${h * 0.8} ${x + w * 0.42} ${ground + h * 0.03}Z`,
      '#a5642f',
    ),
    blurred(
      12,
      many(16, 5, (random, index) =>
        disc(
          x + s * (0.35 + index * 0.09),
          h * 0.83 - random() * h * 0.13,
          h * (0.05 + random() * 0.06),
          '#f6d5a0',
          'opacity=".75"',
        ),
      ),
    ),
    at(
      x,
      h * 0.9,
      s,
      [
        '<ellipse cx="0" cy="2" rx="76" ry="7" fill="#4a2413" opacity=".5"/>',
        shape('M-74 -14L-70 -34L-40 -40L-20 -62L30 -62L50 -40L72 -36L74 -12Z', '#d7263d'),
        shape('M-34 -41L-17 -58L2 -58L2 -41ZM7 -58L27 -58L42 -41L7 -41Z', '#173042'),
        shape('M-74 -14L-72 -24L73 -22L74 -12Z', '#f1f1f1'),
        `${disc(-8, -31, 9.5, '#fff')}<text x="-8" y="-27" font-size="12" font-weight="900" text-anchor="middle" fill="#14161f" font-family="Montserrat">7</text>`,
        block(-24, -70, 50, 7, '#14161f', 'rx="3"') +
          many(4, 1, (_, index) => disc(-17 + index * 12, -66.5, 3, '#fff6c9')),
        disc(-45, -11, 15, '#14161f') +
          disc(-45, -11, 7, '#b8c0cc') +
          disc(46, -11, 15, '#14161f') +
          disc(46, -11, 7, '#b8c0cc'),
        disc(-71, -28, 3.6, '#fff6c9') + glow(-71, -28, 18, '#fff6c9', 0.9),
      ].join(''),
      -5,
    ),
    many(40, 8, (random) =>
      disc(
        x + s * (0.1 + random() * 1.1),
        h * (0.76 + random() * 0.2),
        1 + random() * 3.4,
        '#7a3f20',
        'opacity=".8"',
      ),
    ),
  ].join('');
};

/**
 * The dark colour is for the hull, the mast and the long yard, the light one for the sail. The
 * sail is drawn last and shares its two outer corners with the ends of the yard, -30, -22 and 34,
 * -92, so a change to one needs the same change in the other.
 */
const dhow = (dark: string, light: string) =>
  shape('M-34 -8L36 -12Q30 2 14 4L-22 4Q-32 0 -34 -8Z', dark) +
  line('M2 -8L6 -60M-30 -22L34 -92', dark, 2) +
  shape('M-30 -22Q26 -22 34 -92Q10 -62 -30 -22Z', light);

/** Black above and below, so that it merges with the page around it. */
const seaNights: Scene = (w, h) => {
  // The horizon lies exactly in the middle, which leaves equal room for the dark zones at the top
  // and bottom.
  const sea = h * 0.5;
  // Shared by the moon, its glow and its glitter on the water, so the reflection always stays
  // below the disc.
  const moon = w * 0.7;
  // The sky wash stays black down to 0.44 of its own height, which is y 220 on a canvas 1000 high.
  // At the other end, the sea wash and the fade both reach black at 0.85 of the height. The
  // closing block starts slightly earlier, at 0.84, so that the overlap leaves no visible seam.
  return [
    wash(
      [0, 0, w, sea],
      [['#000', 0.44], ['#0b1844', 0.6], ['#31428c', 0.76], ['#8d6ca8', 0.9], '#f3a888'],
    ),
    stars(w, sea * 0.7, 110, 8),
    glow(moon, sea - h * 0.18, h * 0.2, '#dfe6ff', 0.6),
    disc(moon, sea - h * 0.18, h * 0.05, '#fff6e0'),
    clouds([0, sea - h * 0.2, w, h * 0.18], '#c9a9d8', 14, { strength: 0.7, stretch: 6 }),
    wash([0, sea, w, h * 0.35], ['#b27a93', '#3d3f7e', '#121c4c', '#03071a', '#000']),
    glitter(moon, sea, h * 0.76, w * 0.14, '#fff0cf', 9),
    at(w * 0.56, sea + h * 0.015, h * 0.14, dhow('#0a0d26', '#f4e4c8')),
    shape(
      `M${w * 0.8} ${sea + h * 0.025}Q${w * 0.9} ${sea - h * 0.03} ${w} ${sea - h * 0.02}L${w} ${sea + h * 0.025}Z`,
      '#0a0d26',
    ),
    at(w * 0.9, sea - h * 0.01, h * 0.2, palm('#0a0d26'), -6),
    at(w * 0.96, sea - h * 0.01, h * 0.25, palm('#0a0d26'), 8),
    wash(
      [0, h * 0.6, w, h * 0.25],
      [
        ['#000', 0, 0],
        ['#000', 1, 1],
      ],
    ),
    block(0, h * 0.84, w, h * 0.16, '#000'),
  ].join('');
};

/**
 * The keys are what other code looks up, and several differ from the constant they point to, such
 * as 'last-train-kisima' for lastTrain. A constant can be renamed freely, but a changed key breaks
 * its lookups. Because the keys are typed as plain strings, the compiler does not catch a misspelt
 * one, and reading it gives undefined at run time. A new scene can be reached from outside only
 * once it is listed here.
 */
export const scenes: Record<string, Scene> = {
  'harbour-lights': harbourLights,
  'night-ferry': nightFerry,
  'glass-mountain': glassMountain,
  'copper-vault': copperVault,
  'red-dust-highway': redDustHighway,
  'long-rains': longRains,
  'orbit-nine': orbitNine,
  'savannah-dawn': savannahDawn,
  'last-train-kisima': lastTrain,
  'paper-lanterns': paperLanterns,
  'deep-blue-giants': deepBlueGiants,
  'rooftop-radio': rooftopRadio,
  'north-of-winter': northOfWinter,
  'kite-season': kiteSeason,
  'moonlit-market': moonlitMarket,
  'quiet-orchestra': quietOrchestra,
  'two-left-shoes': twoLeftShoes,
  'beneath-the-lagoon': beneathLagoon,
  'dark-tides': darkTides,
  'daily-kitchen': dailyKitchen,
  'signal-hill': signalHill,
  'mama-zawadi': mamaZawadi,
  'ward-nine': wardNine,
  'tembo-and-friends': temboFriends,
  'house-of-indigo': houseOfIndigo,
  'lantern-rock': lanternRock,
  'backbeat-city': backbeatCity,
  'sports_final-whistle': finalWhistle,
  'sports_mountain-stage': mountainStage,
  sports_counterpunch: counterpunch,
  'sports_marathon-queens': marathonQueens,
  'sports_court-kings': courtKings,
  sports_apex: apex,
  'sea-nights': seaNights,
};
