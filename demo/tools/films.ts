/**
 * Animated scenes, drawn frame by frame in a page. Only the source text of a function is sent to the page, so functions
 * must not use anything outside of themselves.
 */
export type Film = (
  pen: CanvasRenderingContext2D,
  width: number,
  height: number,
  time: number,
  duration: number,
) => void;

/** A harbour from sunset to sunrise. Every moment looks different, so that seeking is visible. */
export const harbourNight: Film = (pen, width, height, time, duration) => {
  // Runs from 0 to 1. Sky, sun, moon and ship depend on it, so they stretch with the film, whereas
  // waves, twinkling and the beam follow the seconds.
  const part = time / duration;
  const horizon = height * 0.62;
  // Blends two colours channel by channel: a share of 0 gives the first and 1 the second. Halfway
  // between [70, 40, 80] and [10, 20, 46] lies rgb(40,30,63).
  const mix = (from: number[], to: number[], share: number) =>
    `rgb(${from.map((value, index) => Math.round(value + ((to[index] ?? 0) - value) * share)).join()})`;

  // Colours of the sky from its top to the horizon, over the whole night.
  const hours = [
    { at: 0, top: [64, 44, 96], middle: [214, 98, 92], low: [255, 190, 110] },
    { at: 0.18, top: [26, 24, 64], middle: [92, 50, 104], low: [214, 110, 96] },
    { at: 0.35, top: [8, 12, 34], middle: [16, 28, 66], low: [38, 56, 100] },
    { at: 0.7, top: [8, 14, 40], middle: [18, 36, 78], low: [44, 74, 116] },
    { at: 0.88, top: [40, 66, 122], middle: [150, 120, 160], low: [255, 176, 140] },
    { at: 1, top: [70, 120, 178], middle: [188, 190, 206], low: [255, 214, 160] },
  ];
  // Finds the first entry that is not yet passed. At the very start that is entry 0, which has no
  // predecessor, so 1 is the minimum. For a part of 0.25 it is entry 2, and the share is 0.07 /
  // 0.17, about 0.41. The time must not exceed the duration, or no entry is found.
  const next = Math.max(
    1,
    hours.findIndex((hour) => hour.at >= part),
  );
  const before = hours[next - 1] as (typeof hours)[number];
  const after = hours[next] as (typeof hours)[number];
  const share = (part - before.at) / (after.at - before.at);
  const top = mix(before.top, after.top, share);
  const middle = mix(before.middle, after.middle, share);
  const low = mix(before.low, after.low, share);
  // The smallest value wins: it rises from 0 to 1 between the parts 0.15 and 0.3, stays there, and
  // falls back to 0 between 0.78 and 0.9. Stars, windows, beam and dark colours all use it.
  const night = Math.max(0, Math.min(1, (part - 0.15) / 0.15, (0.9 - part) / 0.12));

  const sky = pen.createLinearGradient(0, 0, 0, horizon);
  sky.addColorStop(0, top);
  sky.addColorStop(0.65, middle);
  sky.addColorStop(1, low);
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, horizon);

  // Gives a scattered but repeatable number from 0 to below 1. Frames are drawn independently, so
  // random numbers would make stars and windows jump.
  const scatter = (seed: number) => Math.abs(Math.sin(seed * 12.9898) * 43758.5453) % 1;
  for (let star = 0; star < 70; star += 1) {
    const x = scatter(star + 1);
    // Other seeds than for x, so that the stars don't line up along a curve.
    const y = scatter(star + 501);
    // Each star twinkles in its own phase, between 35% and 85% of the strength of the night.
    pen.globalAlpha = night * (0.35 + 0.5 * Math.abs(Math.sin(star + time * 0.4)));
    pen.fillStyle = '#fff';
    const size = star % 9 === 0 ? 2.2 : 1.2;
    pen.fillRect(x * width, y * horizon * 0.8, size, size);
  }
  // The alpha stays set on the canvas, so without this the sun and the hills would be as faint as
  // the last star.
  pen.globalAlpha = 1;

  const disc = (x: number, y: number, radius: number, colour: string, glow: string) => {
    const light = pen.createRadialGradient(x, y, radius * 0.4, x, y, radius * 5);
    light.addColorStop(0, `rgba(${glow})`);
    // Replaces the last number, the alpha, with 0: 255,190,110,0.55 becomes 255,190,110,0. The
    // glow thus fades out in its own colour.
    light.addColorStop(1, `rgba(${glow.replace(/[\d.]+$/, '0')})`);
    pen.fillStyle = light;
    pen.fillRect(x - radius * 5, y - radius * 5, radius * 10, radius * 10);
    pen.fillStyle = colour;
    pen.beginPath();
    // An end angle of 7 is more than a full turn of about 6.28, so the circle is closed.
    pen.arc(x, y, radius, 0, 7);
    pen.fill();
  };
  // Clips to the sky, so that sun and moon vanish behind the horizon together with their glow.
  pen.save();
  pen.beginPath();
  pen.rect(0, 0, width, horizon);
  pen.clip();
  // The centre starts 0.27 of the height above the horizon and crosses it at part 0.27 / 1.9,
  // about 0.14. Even the glow, five times the radius, is below it at 0.3, so nothing visible
  // disappears at the limit of 0.4.
  const sunset = horizon - height * 0.27 + part * height * 1.9;
  if (part < 0.4) disc(width * 0.3, sunset, height * 0.06, '#ffe3a3', '255,190,110,0.55');
  // The moon's own progress: 0 at part 0.2 and 1 at part 0.9. It is highest halfway, at 0.55,
  // where y is 0.2 of the horizon.
  const moon = (part - 0.2) / 0.7;
  const moonX = width * (0.12 + 0.76 * moon);
  const moonY = horizon * (0.95 - 0.75 * Math.sin(Math.PI * Math.max(0, Math.min(1, moon))));
  if (moon > 0 && moon < 1) disc(moonX, moonY, height * 0.04, '#fdf6e0', '190,210,255,0.3');
  // Waits below the horizon until part 0.86. The centre reaches the horizon 0.08 / 1.6 = 0.05
  // later, at 0.91.
  const sunrise = horizon + height * 0.08 - Math.max(0, part - 0.86) * height * 1.6;
  if (part > 0.8) disc(width * 0.72, sunrise, height * 0.06, '#fff0c2', '255,210,140,0.6');
  // Lifts the clipping, without which the sea below the horizon would not appear.
  pen.restore();

  const hills = (base: number, size: number, colour: string, drift: number) => {
    pen.fillStyle = colour;
    pen.beginPath();
    pen.moveTo(0, horizon);
    for (let x = 0; x <= width; x += 6) {
      const place = x / width + drift;
      // The factors add up to 0.9, so the wave stays within -0.9 and 0.9. In both calls the base
      // is larger than 0.9 times the size, which keeps the ridge above the horizon.
      const wave =
        Math.sin(place * 5) * 0.5 + Math.sin(place * 11 + 2) * 0.3 + Math.sin(place * 23) * 0.1;
      pen.lineTo(x, horizon - height * (base + size * wave));
    }
    pen.lineTo(width, horizon);
    pen.fill();
  };
  // The distant ridge comes first, so the nearer one covers it. The nearer one drifts twice as
  // fast, which gives an impression of depth.
  hills(0.1, 0.06, mix([120, 70, 110], [20, 34, 70], night), 0.3 + part * 0.06);
  hills(0.04, 0.04, mix([70, 40, 80], [10, 20, 46], night), 1.7 + part * 0.12);

  for (let window = 0; window < 46; window += 1) {
    const x = scatter(window + 31);
    pen.fillStyle = window % 3 ? '#ffcf7a' : '#ffe9c4';
    // Every seventh window flickers; the others shine steadily. All go out with the night.
    pen.globalAlpha =
      night * (window % 7 === 0 ? 0.4 + 0.6 * Math.abs(Math.sin(time + window)) : 0.9);
    pen.fillRect(x * width * 0.6, horizon - 3 - scatter(window + 91) * 13, 2.4, 2.4);
  }
  pen.globalAlpha = 1;

  // Uses the colours of the sky in reverse, from the horizon downwards, so the water seems to
  // reflect it.
  const sea = pen.createLinearGradient(0, horizon, 0, height);
  sea.addColorStop(0, low);
  sea.addColorStop(0.25, middle);
  sea.addColorStop(1, mix([30, 24, 60], [4, 8, 24], night));
  pen.fillStyle = sea;
  pen.fillRect(0, horizon, width, height - horizon);
  // The reflection lies below whatever shines: the moon from about part 0.2 to 0.86, before that
  // the setting sun at 0.3 of the width, and after it the rising sun at 0.72.
  const lightX = night > 0.3 ? moonX : width * (part < 0.5 ? 0.3 : 0.72);
  for (let row = 0; row < 26; row += 1) {
    const depth = row / 26;
    // The exponent packs the rows closely near the horizon and spreads them towards the viewer.
    const y = horizon + 3 + depth ** 1.5 * (height - horizon);
    // Swings between 20% and 100% of the full length, with a different phase in each row, so the
    // light shimmers.
    const reach = (10 + depth * 90) * (0.6 + 0.4 * Math.sin(time * 1.3 + row * 1.9));
    pen.fillStyle = night > 0.3 ? 'rgba(214,226,255,.28)' : 'rgba(255,224,170,.4)';
    pen.fillRect(lightX - reach / 2 + Math.sin(time * 0.8 + row) * 8, y, reach, 1 + depth * 3);
  }

  // The lighthouse and its beam, once around in eight seconds.
  const towerX = width * 0.86;
  const lampY = horizon - height * 0.3;
  const turn = (time / 8) * Math.PI * 2;
  // The turning beam as seen from the side: 1 points right, 0 towards or away from the viewer, -1
  // left. Two seconds after pointing right it has no width, and after four it is at full length on
  // the left.
  const side = Math.cos(turn);
  if (night > 0.05) {
    const reach = side * width * 1.1;
    const beam = pen.createLinearGradient(towerX, 0, towerX + reach, 0);
    beam.addColorStop(0, `rgba(255,240,190,${0.55 * night})`);
    beam.addColorStop(1, 'rgba(255,240,190,0)');
    pen.fillStyle = beam;
    pen.beginPath();
    pen.moveTo(towerX, lampY - 2);
    pen.lineTo(towerX + reach, lampY - height * 0.13);
    pen.lineTo(towerX + reach, lampY + height * 0.1);
    pen.lineTo(towerX, lampY + 2);
    pen.fill();
  }
  // Headland and tower are painted after the beam, so they cover its origin.
  pen.fillStyle = mix([60, 36, 66], [6, 10, 26], night);
  pen.beginPath();
  pen.moveTo(width * 0.74, horizon + height * 0.05);
  pen.quadraticCurveTo(width * 0.84, horizon - height * 0.09, width, horizon - height * 0.02);
  pen.lineTo(width, horizon + height * 0.08);
  pen.fill();
  pen.beginPath();
  pen.moveTo(towerX - height * 0.028, horizon);
  pen.lineTo(towerX - height * 0.017, lampY + height * 0.02);
  pen.lineTo(towerX + height * 0.017, lampY + height * 0.02);
  pen.lineTo(towerX + height * 0.028, horizon);
  pen.fill();
  pen.fillRect(towerX - height * 0.024, lampY + height * 0.012, height * 0.048, height * 0.01);
  pen.fillRect(towerX - height * 0.013, lampY - height * 0.026, height * 0.026, height * 0.01);
  // Uses the same limit as the beam, so the lamp is lit exactly when the beam is drawn.
  pen.fillStyle = night > 0.05 ? '#fff1c0' : '#8a6a70';
  pen.fillRect(towerX - height * 0.011, lampY - height * 0.016, height * 0.022, height * 0.03);

  // The night ferry needs the whole film to cross the bay.
  const shipX = width * (-0.15 + part * 0.95);
  const shipY = horizon + height * 0.1 + Math.sin(time * 0.9) * 1.6;
  // The ship is drawn in units of a picture 480 high and scaled as a whole. Its coordinates are
  // relative to its position on the water.
  const size = height / 480;
  pen.save();
  pen.translate(shipX, shipY);
  pen.scale(size, size);
  pen.fillStyle = '#070a18';
  pen.beginPath();
  pen.moveTo(-74, -14);
  pen.lineTo(86, -14);
  pen.lineTo(66, 10);
  pen.lineTo(-62, 10);
  pen.fill();
  pen.fillRect(-58, -34, 98, 22);
  pen.fillRect(-40, -50, 60, 18);
  pen.fillRect(-26, -68, 13, 20);
  pen.fillStyle = '#c90e0e';
  pen.fillRect(-26, -63, 13, 6);
  pen.fillStyle = '#ffd88a';
  for (let row = 0; row < 2; row += 1) {
    // The lower deck has 11 windows and the shorter upper one 7. The last ones end at 36.5 and
    // 19.5, just inside the walls at 40 and 20.
    for (let window = 0; window < 11 - row * 4; window += 1) {
      pen.fillRect(-53 + row * 17 + window * 8.5, -28 - row * 17, 4.5, 5);
    }
  }
  pen.fillStyle = 'rgba(255,216,138,.25)';
  pen.fillRect(-50, 12 + Math.sin(time * 2), 92, 3);
  pen.fillRect(-36, 18 + Math.cos(time * 2), 66, 2);
  pen.restore();
};

/** Driving through the rain into a city, for the short stream. */
export const rainyDrive: Film = (pen, width, height, time, duration) => {
  const horizon = height * 0.52;
  const sky = pen.createLinearGradient(0, 0, 0, horizon);
  sky.addColorStop(0, '#0a1030');
  sky.addColorStop(1, '#7a2b62');
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, horizon);
  // The city grows from 1 to 1.9 times its size during the film, which makes it come closer.
  const grow = 1 + (time / duration) * 0.9;
  for (let layer = 0; layer < 2; layer += 1) {
    for (let tower = 0; tower < 22; tower += 1) {
      // 37 and 22 have no common factor, so the 22 towers of a layer get 22 different places
      // between -1 and 1. Tower 1 of the first layer gets 15 / 11 - 1, about 0.36.
      const spread = ((tower * 37 + layer * 13) % 22) / 11 - 1;
      const x = width / 2 + spread * width * 0.32 * grow * (1 + layer * 0.5);
      const high = (0.08 + ((tower * 53) % 17) / 60) * height * grow * (0.7 + layer * 0.5);
      const wide = width * 0.035 * grow;
      // The second layer is darker, wider spread and drawn over the first, so it looks nearer.
      pen.fillStyle = layer ? '#0b0c22' : '#2a1846';
      pen.fillRect(x, horizon - high, wide, high);
      pen.fillStyle = layer ? '#ffb45e' : '#b0609a';
      for (let window = 0; window < 12; window += 1) {
        // Leaves exactly 3 of the 12 windows of each tower dark. The pattern depends only on the
        // numbers, so the lights don't flicker from frame to frame.
        if ((window * 7 + tower * 5) % 4 === 0) continue;
        const row = Math.floor(window / 3);
        const y = horizon - high + 6 + row * 11 * grow;
        // Leaves out windows that would touch or cross the horizon on low towers.
        if (y < horizon - 6)
          pen.fillRect(x + 3 + (window % 3) * wide * 0.3, y, wide * 0.14, 3 * grow);
      }
    }
  }
  pen.fillStyle = '#07070f';
  pen.fillRect(0, horizon, width, height - horizon);
  pen.fillStyle = '#14131f';
  pen.beginPath();
  pen.moveTo(width * 0.48, horizon);
  pen.lineTo(width * 0.52, horizon);
  pen.lineTo(width * 1.05, height);
  pen.lineTo(width * -0.05, height);
  pen.fill();
  for (let mark = 0; mark < 10; mark += 1) {
    // Goes from 0 at the horizon to 1 at the viewer and then starts again. A mark needs 10 / 1.5,
    // about 6.7 seconds, for the way.
    const near = ((mark + time * 1.5) % 10) / 10;
    // The cube imitates perspective: halfway, a mark has covered only an eighth of the road, and
    // then it speeds up.
    const y = horizon + near ** 3 * (height - horizon);
    const wide = 1 + near ** 3 * 16;
    // Marks begin transparent, so their return to the horizon isn't noticed.
    pen.fillStyle = `rgba(255,232,190,${near})`;
    pen.fillRect(width / 2 - wide / 2, y, wide, 2 + near ** 3 * 40);
    for (const side of [-1, 1]) {
      const x = width / 2 + side * (width * 0.03 + near ** 3 * width * 0.62);
      pen.fillStyle = side < 0 ? '#ff4a3d' : '#ffe2a0';
      pen.beginPath();
      pen.arc(x, y - near ** 3 * height * 0.16, 1 + near ** 3 * 9, 0, 7);
      pen.fill();
    }
  }
  pen.strokeStyle = 'rgba(190,210,255,.28)';
  pen.lineWidth = 1.2;
  pen.beginPath();
  for (let drop = 0; drop < 46; drop += 1) {
    const x = Math.abs(Math.sin(drop * 12.9898) * 43758.5453) % 1;
    // Each drop has a fixed column and falls 1.4 picture heights per second; the remainder brings
    // it back to the top.
    const y = (Math.abs(Math.sin(drop * 78.233) * 12543.123) + time * 1.4) % 1;
    pen.moveTo(x * width, y * height);
    pen.lineTo(x * width - 4, y * height + 18);
  }
  // All drops are one path, so a single stroke draws them.
  pen.stroke();
};

/**
 * The picture of a live channel. Every movement fits a whole number of times into the film, so that it can be repeated
 * seamlessly.
 */
export const channelIdent = (name: string, colours: [string, string, string]): string => `
  (pen, width, height, time, duration) => {
    const name = ${JSON.stringify(name)};
    const [dark, bright, accent] = ${JSON.stringify(colours)};
    const turn = (time / duration) * Math.PI * 2;
    const back = pen.createLinearGradient(0, 0, width, height);
    back.addColorStop(0, dark);
    back.addColorStop(1, '#05060f');
    pen.fillStyle = back;
    pen.fillRect(0, 0, width, height);
    const x = width * 0.68, y = height * 0.44, radius = height * 0.32;
    const ball = pen.createRadialGradient(x - radius * 0.4, y - radius * 0.5, radius * 0.1, x, y, radius);
    ball.addColorStop(0, bright);
    ball.addColorStop(1, dark);
    pen.fillStyle = ball;
    pen.beginPath();
    pen.arc(x, y, radius, 0, 7);
    pen.fill();
    pen.strokeStyle = 'rgba(255,255,255,.5)';
    pen.lineWidth = height / 300;
    for (let line = 0; line < 4; line += 1) {
      const angle = (turn + (line * Math.PI) / 4) % Math.PI;
      pen.beginPath();
      pen.ellipse(x, y, radius * Math.abs(Math.cos(angle)), radius, 0, 0, 7);
      pen.stroke();
    }
    for (let line = -2; line <= 2; line += 1) {
      const level = line / 3;
      pen.beginPath();
      pen.ellipse(x, y + radius * level, radius * Math.sqrt(1 - level * level), radius * 0.06, 0, 0, 7);
      pen.stroke();
    }
    pen.strokeStyle = accent;
    pen.lineWidth = height / 60;
    pen.beginPath();
    pen.arc(x, y, radius * 1.2, turn, turn + 1.6);
    pen.stroke();
    pen.beginPath();
    pen.arc(x, y, radius * 1.34, -turn, -turn + 0.9);
    pen.stroke();
    for (let bar = 0; bar < 16; bar += 1) {
      const high = height * (0.03 + 0.07 * Math.abs(Math.sin(turn * (2 + (bar % 3)) + bar)));
      pen.fillStyle = bar % 4 ? bright : accent;
      pen.fillRect(width * 0.07 + bar * width * 0.019, height * 0.63 - high, width * 0.012, high);
    }
    pen.fillStyle = '#fff';
    pen.textBaseline = 'alphabetic';
    pen.font = '800 ' + height * 0.1 + 'px Montserrat';
    pen.fillText(name, width * 0.07, height * 0.46);
    pen.fillStyle = accent;
    pen.fillRect(0, height * 0.84, width, height * 0.085);
    pen.fillStyle = '#fff';
    pen.font = '700 ' + height * 0.045 + 'px Montserrat';
    const message = 'You are watching ' + name + ' live   \\u2022   ';
    const long = pen.measureText(message).width;
    const shift = ((time / duration) * 2 % 1) * long;
    for (let place = -shift; place < width; place += long) pen.fillText(message, place, height * 0.898);
  }`;

/** Advertises bottled moonlight, which nobody sells. */
export const moonjar: Film = (pen, width, height, time) => {
  // One hundredth of the height. Sizes in this unit keep their proportions at any resolution.
  const unit = height / 100;
  const sky = pen.createLinearGradient(0, 0, 0, height);
  sky.addColorStop(0, '#1b1145');
  sky.addColorStop(1, '#4b2a7b');
  pen.fillStyle = sky;
  pen.fillRect(0, 0, width, height);

  const x = width * 0.73;
  // Pulses between 0.5 and 1.
  const shine = 0.75 + 0.25 * Math.sin(time * 3);
  const glow = pen.createRadialGradient(x, unit * 55, unit * 4, x, unit * 55, unit * 48);
  glow.addColorStop(0, `rgba(255,240,180,${0.8 * shine})`);
  glow.addColorStop(1, 'rgba(255,240,180,0)');
  pen.fillStyle = glow;
  pen.fillRect(x - unit * 48, 0, unit * 96, height);

  pen.fillStyle = 'rgba(255,255,255,.16)';
  pen.strokeStyle = 'rgba(255,255,255,.85)';
  pen.lineWidth = unit;
  pen.beginPath();
  pen.roundRect(x - unit * 19, unit * 28, unit * 38, unit * 50, unit * 9);
  pen.fill();
  pen.stroke();
  pen.fillStyle = '#d9a441';
  pen.beginPath();
  pen.roundRect(x - unit * 15, unit * 20, unit * 30, unit * 9, unit * 2);
  pen.fill();

  const moon = unit * (56 + 3 * Math.sin(time * 1.6));
  pen.fillStyle = '#fff3c4';
  pen.beginPath();
  // Draws a crescent from two arcs. The outer one goes the long way round the left side; the inner
  // one, from a smaller circle shifted right, returns against the clock. Their ends meet about
  // 6.84 units right of the centre, so changing one radius or angle alone breaks the tips.
  pen.arc(x, moon, unit * 11, 0.9, -0.9);
  pen.arc(x + unit * 5, moon, unit * 8.8, -1.36, 1.36, true);
  pen.fill();

  pen.fillStyle = '#fff';
  pen.font = `800 ${unit * 13}px Montserrat`;
  pen.fillText('Moonjar', width * 0.07, unit * 55);
  pen.fillStyle = '#ffe08a';
  pen.font = `800 ${unit * 4.6}px Montserrat`;
  pen.fillText('Bottled moonlight. Shake well.', width * 0.07, unit * 65);
};

/** Advertises an alarm clock that nobody makes. */
export const hushclock: Film = (pen, width, height, time) => {
  const unit = height / 100;
  pen.fillStyle = '#ffd9a0';
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#ffb86b';
  pen.beginPath();
  // Circle, tilt and mouth use the same sine, so they move as one breath.
  pen.arc(width * 0.73, unit * 55, unit * (42 + 2 * Math.sin(time * 2)), 0, 7);
  pen.fill();

  pen.save();
  pen.translate(width * 0.73, unit * 55);
  // Turns about the centre of the clock, because the origin was moved there first. The tilt is at
  // most 0.06 radians, about 3.4 degrees.
  pen.rotate(0.06 * Math.sin(time * 2));
  pen.fillStyle = '#17595c';
  // The bells come before the body, which covers their lower parts.
  for (const side of [-1, 1]) {
    pen.beginPath();
    pen.arc(side * unit * 17, unit * -23, unit * 8, 0, 7);
    pen.fill();
  }
  pen.beginPath();
  pen.arc(0, 0, unit * 28, 0, 7);
  pen.fill();
  pen.fillStyle = '#fffaf0';
  pen.beginPath();
  pen.arc(0, 0, unit * 23, 0, 7);
  pen.fill();
  pen.strokeStyle = '#17595c';
  pen.lineCap = 'round';
  pen.lineWidth = unit * 1.6;
  // Closed eyes, and a mouth that breathes.
  for (const side of [-1, 1]) {
    pen.beginPath();
    // Angles grow clockwise on a canvas, so this is the lower part of a circle, a closed lid. 0.3
    // and 2.84 add up to about pi, which makes it symmetrical.
    pen.arc(side * unit * 9, unit * -4, unit * 4, 0.3, 2.84);
    pen.stroke();
  }
  pen.beginPath();
  // The radius varies from 1.5 to 3.5 units. It must not become negative, since arc would throw.
  pen.arc(0, unit * 9, unit * (2.5 + Math.sin(time * 2)), 0, 7);
  pen.stroke();
  pen.restore();

  pen.fillStyle = '#17595c';
  for (let letter = 0; letter < 3; letter += 1) {
    // The three letters are a third of a cycle apart. Each one rises, grows from 5 to 12 units and
    // fades out within about 2.9 seconds, then starts again.
    const way = (time * 0.35 + letter / 3) % 1;
    pen.globalAlpha = 1 - way;
    pen.font = `800 ${unit * (5 + way * 7)}px Montserrat`;
    pen.fillText('z', width * 0.86 + way * unit * 14, unit * (34 - way * 24));
  }
  // The slogan would otherwise be as transparent as the last letter.
  pen.globalAlpha = 1;
  pen.font = `800 ${unit * 12}px Montserrat`;
  pen.fillText('Hushclock', width * 0.05, unit * 55);
  pen.font = `800 ${unit * 4.4}px Montserrat`;
  pen.fillText('The alarm that lets you sleep.', width * 0.05, unit * 65);
};

/** The intro of the app: lights rise in the colours of the logo, which the app shows in front of them. */
export const intro: Film = (pen, width, height, time, seconds) => {
  pen.fillStyle = '#000';
  pen.fillRect(0, 0, width, height);
  // Starts fast and slows down: after half the time 1 - 0.125 = 0.875 of the way is done.
  const risen = 1 - (1 - time / seconds) ** 3;
  const spread = width * (0.1 + 0.26 * risen);
  for (const [side, colour] of [
    [-1, '201,14,14'],
    [1, '22,155,194'],
  ] as const) {
    // Both lights start in the middle and move apart, to 0.35 and 0.65 of the width.
    const centre = width * (0.5 + side * 0.15 * risen);
    const light = pen.createRadialGradient(centre, height / 2, 0, centre, height / 2, spread);
    // The strength starts at 0, so the first frame is plain black.
    light.addColorStop(0, `rgba(${colour},${0.8 * risen})`);
    light.addColorStop(1, `rgba(${colour},0)`);
    pen.fillStyle = light;
    pen.fillRect(0, 0, width, height);
  }
};
