/**
 * QR pictures of the addresses that a television asks its viewers to open. One size does for all
 * of them: version 5 with low error correction holds 106 bytes.
 */
const size = 37;
const dataLength = 108;
const correctionLength = 26;
export const longestText = 106;

const powers: number[] = [];
const logarithms: number[] = [];
for (let exponent = 0, value = 1; exponent < 255; exponent += 1) {
  powers[exponent] = value;
  logarithms[value] = exponent;
  value = value < 128 ? value * 2 : (value * 2) ^ 0x11d;
}

const multiply = (a: number, b: number) =>
  a && b ? (powers[((logarithms[a] ?? 0) + (logarithms[b] ?? 0)) % 255] ?? 0) : 0;

let generator = [1];
for (let exponent = 0; exponent < correctionLength; exponent += 1) {
  const factors = generator;
  generator = [...factors, 0].map(
    (factor, index) => factor ^ multiply(factors[index - 1] ?? 0, powers[exponent] ?? 0),
  );
}

const correctionOf = (data: number[]) => {
  const rest = [...data, ...Array<number>(correctionLength).fill(0)];
  data.forEach((_, start) => {
    const lead = rest[start] ?? 0;
    generator.forEach((factor, index) => {
      rest[start + index] = (rest[start + index] ?? 0) ^ multiply(factor, lead);
    });
  });
  return rest.slice(data.length);
};

const toBits = (value: number, count: number) =>
  Array.from({ length: count }, (_, index) => (value >> (count - 1 - index)) & 1);

const encode = (text: string) => {
  const bytes = [...Buffer.from(text)];
  const byteMode = 4;
  const bits = [
    ...toBits(byteMode, 4),
    ...toBits(bytes.length, 8),
    ...bytes.flatMap((byte) => toBits(byte, 8)),
    ...toBits(0, 4),
  ];
  const data = Array.from({ length: bits.length / 8 }, (_, index) =>
    Number.parseInt(bits.slice(index * 8, index * 8 + 8).join(''), 2),
  );
  while (data.length < dataLength) data.push((data.length - bytes.length) % 2 ? 0x11 : 0xec);
  return [...data, ...correctionOf(data)].flatMap((byte) => toBits(byte, 8));
};

/** The fixed patterns; `undefined` is free for data. */
const drawPatterns = () => {
  const rows = Array.from({ length: size }, () => Array<number | undefined>(size).fill(undefined));
  const set = (x: number, y: number, value: number | boolean) => {
    const row = rows[y];
    if (row && x >= 0 && x < size) row[x] = Number(value);
  };
  const rings = (centreX: number, centreY: number, radius: number, light: number[]) => {
    for (let y = -radius; y <= radius; y += 1) {
      for (let x = -radius; x <= radius; x += 1) {
        const ring = Math.max(Math.abs(x), Math.abs(y));
        set(centreX + x, centreY + y, !light.includes(ring));
      }
    }
  };
  for (let index = 0; index < size; index += 1) {
    set(6, index, index % 2 === 0);
    set(index, 6, index % 2 === 0);
  }
  rings(3, 3, 4, [2, 4]);
  rings(size - 4, 3, 4, [2, 4]);
  rings(3, size - 4, 4, [2, 4]);
  rings(size - 7, size - 7, 2, [1]);

  // Low correction and the chequered mask, protected by a code of its own.
  const format = toBits(0x77c4, 15).reverse();
  format.forEach((bit, index) => {
    if (index < 8) {
      set(8, index < 6 ? index : index + 1, bit);
      set(size - 1 - index, 8, bit);
    } else {
      set(index === 8 ? 7 : 14 - index, 8, bit);
      set(8, size - 15 + index, bit);
    }
  });
  set(8, size - 8, 1);
  return rows;
};

const draw = (text: string) => {
  const rows = drawPatterns();
  const bits = encode(text);
  let next = 0;
  let isUpward = true;
  for (let right = size - 1; right > 0; right -= 2) {
    if (right === 6) right = 5;
    for (let step = 0; step < size; step += 1) {
      const y = isUpward ? size - 1 - step : step;
      for (const x of [right, right - 1]) {
        const row = rows[y];
        if (!row || row[x] !== undefined) continue;
        row[x] = (bits[next] ?? 0) ^ Number((x + y) % 2 === 0);
        next += 1;
      }
    }
    isUpward = !isUpward;
  }
  return rows;
};

export const qrPicture = (text: string) => {
  const margin = 3;
  const whole = size + 2 * margin;
  const squares = draw(text).flatMap((row, y) =>
    row.flatMap((isDark, x) => (isDark ? [`M${x + margin} ${y + margin}h1v1h-1z`] : [])),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${whole} ${whole}" shape-rendering="crispEdges"><path fill="#fff" d="M0 0h${whole}v${whole}H0z"/><path d="${squares.join('')}"/></svg>`;
};
