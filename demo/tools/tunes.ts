/**
 * Small synthesised tunes. The end of the last notes is mixed into the beginning, so that a tune can be repeated
 * seamlessly.
 */
export const sampleRate = 48_000;
/**
 * Seconds per beat, which makes 100 beats a minute. Beat 2.5 of a tune thus starts after 1.5
 * seconds, at sample 72,000.
 */
const beat = 0.6;

type Voice = {
  /** Volume of the tone and of its overtones. */
  partials: number[];
  /** Seconds until the note has almost faded away. */
  ring: number;
  /**
   * Seconds in which a note rises to its full volume. It must be above zero, because the first
   * sample would otherwise be 0 / 0, and that NaN would spoil the sums it enters.
   */
  attack: number;
};

const kalimba: Voice = { partials: [1, 0, 0.12, 0, 0, 0.1], ring: 1.3, attack: 0.002 };
const piano: Voice = { partials: [1, 0.35, 0.12, 0.06], ring: 2.8, attack: 0.006 };
const pad: Voice = { partials: [1, 0.2, 0.1], ring: 7, attack: 0.9 };
const bass: Voice = { partials: [1, 0.3], ring: 1.1, attack: 0.01 };
const bell: Voice = { partials: [0.6, 0, 0, 0.35, 0, 0, 0.12], ring: 3.5, attack: 0.002 };

/**
 * `at` counts beats and may be a fraction. `key` counts semitones from 220 Hz, so 12 is 440 Hz and
 * -24 is 55 Hz.
 */
type Note = { at: number; key: number; voice: Voice; loud: number };

/** Returns the same random numbers for the same seed, so that a tune always sounds the same. */
export const createRandom = (seed: number) => {
  let value = seed;
  return () => {
    // The product stays below 2 ** 53, so the arithmetic on whole numbers is exact and the
    // sequence does not depend on rounding.
    value = (value * 1664525 + 1013904223) % 4294967296;
    return value / 4294967296;
  };
};

/**
 * `random` stays below 1, so the index stays inside the list. The list must not be empty, or the
 * result is undefined in spite of its type.
 */
const pick = <T>(list: readonly T[], random: () => number) =>
  list[Math.floor(random() * list.length)] as T;

/** Semitones above the A below middle C. */
const minorPentatonic = [0, 3, 5, 7, 10, 12, 15, 17, 19];
const majorPentatonic = [3, 5, 7, 10, 12, 15, 17, 19, 22];

/**
 * Notes may be in any order and may start after the last beat, because `playTune` wraps them round
 * to the beginning.
 */
type Tune = (beats: number, random: () => number) => Note[];

const chords = [
  [0, 3, 7, 10],
  [-4, 0, 3, 7],
  [3, 7, 10, 14],
  [-2, 2, 5, 10],
];

const evening: Tune = (beats, random) => {
  const notes: Note[] = [];
  for (let at = 0; at < beats; at += 4) {
    // The four chords take turns every four beats: at beat 20 the index is 5 % 4, which gives the
    // second chord again.
    const chord = chords[(at / 4) % chords.length] ?? [];
    for (const key of chord) notes.push({ at, key: key - 12, voice: pad, loud: 0.16 });
    notes.push({ at, key: (chord[0] ?? 0) - 24, voice: bass, loud: 0.35 });
    for (let step = 0; step < 4; step += 1) {
      // A step that is played takes a second random number for its key. An added or removed call
      // of `random` therefore changes the notes after it too.
      if (random() < 0.75) {
        notes.push({ at: at + step, key: pick(chord, random) + 12, voice: piano, loud: 0.3 });
      }
    }
    if (random() < 0.4)
      notes.push({ at: at + 2.5, key: pick(chord, random) + 24, voice: bell, loud: 0.12 });
  }
  return notes;
};

const village: Tune = (beats, random) => {
  const notes: Note[] = [];
  const pattern = [0, 0.5, 1.5, 2, 2.75, 3.5];
  for (let at = 0; at < beats; at += 4) {
    for (const step of pattern) {
      const key = pick(majorPentatonic.slice(0, 6), random);
      notes.push({ at: at + step, key, voice: kalimba, loud: 0.5 });
      if (random() < 0.3) notes.push({ at: at + step, key: key + 12, voice: kalimba, loud: 0.2 });
    }
    // The bass stays on one key for two rounds of four beats, then moves up two semitones for the
    // next two.
    notes.push({ at, key: at % 16 < 8 ? -21 : -19, voice: bass, loud: 0.5 });
    notes.push({ at: at + 2.5, key: -14, voice: bass, loud: 0.4 });
  }
  return notes;
};

const studio: Tune = (beats, random) => {
  const notes: Note[] = [];
  for (let at = 0; at < beats; at += 1) {
    notes.push({ at, key: at % 8 < 4 ? -24 : -21, voice: bass, loud: 0.45 });
    notes.push({
      at: at + 0.5,
      key: pick(minorPentatonic.slice(3), random),
      voice: piano,
      loud: 0.2,
    });
    // The bell sounds on the first of four beats, at 12 and 15 in turn, together with the bass's
    // change of key.
    if (at % 4 === 0) notes.push({ at, key: at % 8 < 4 ? 12 : 15, voice: bell, loud: 0.2 });
  }
  return notes;
};

const lagoon: Tune = (beats, random) => {
  const notes: Note[] = [];
  for (let at = 0; at < beats; at += 8) {
    // A pad rings for 7 seconds but the next one starts after 8 beats, or 4.8 seconds, so the
    // chords overlap without a gap.
    for (const key of [0, 7, 12]) notes.push({ at, key: key - 9, voice: pad, loud: 0.2 });
    for (let step = 0; step < 8; step += 2) {
      notes.push({
        at: at + step + 0.5,
        key: pick(majorPentatonic, random),
        voice: bell,
        loud: 0.2,
      });
    }
  }
  return notes;
};

export const tunes = { evening, village, studio, lagoon };
export type TuneName = keyof typeof tunes;

/** Returns a tune as a mono WAV file. */
export const playTune = (name: TuneName, seconds: number) => {
  const length = Math.round(seconds * sampleRate);
  const sound = new Float32Array(length);
  for (const { at, key, voice, loud } of tunes[name](Math.round(seconds / beat), createRandom(7))) {
    const pitch = 220 * 2 ** (key / 12);
    const start = Math.round(at * beat * sampleRate);
    for (let index = 0; index < voice.ring * sampleRate; index += 1) {
      const time = index / sampleRate;
      // A straight rise multiplied by an exponential decay. At the end of `ring` the factor is
      // exp(-5), about 0.007, so cutting the note off there is hardly audible.
      const shape = Math.min(1, time / voice.attack) * Math.exp((-5 * time) / voice.ring);
      let tone = 0;
      for (let partial = 0; partial < voice.partials.length; partial += 1) {
        const strength = voice.partials[partial] ?? 0;
        if (strength) tone += strength * Math.sin(2 * Math.PI * pitch * (partial + 1) * time);
      }
      // In a tune of 9.6 seconds, a piano note on beat 15 runs 105,600 samples past the end, and
      // these are added to the beginning.
      const place = (start + index) % length;
      sound[place] = (sound[place] ?? 0) + tone * shape * loud * 0.3;
    }
  }

  const wav = Buffer.alloc(44 + length * 2);
  wav.write('RIFF', 0);
  wav.writeUInt32LE(36 + length * 2, 4);
  wav.write('WAVEfmt ', 8);
  wav.writeUInt32LE(16, 16);
  wav.writeUInt16LE(1, 20);
  wav.writeUInt16LE(1, 22);
  wav.writeUInt32LE(sampleRate, 24);
  wav.writeUInt32LE(sampleRate * 2, 28);
  wav.writeUInt16LE(2, 32);
  wav.writeUInt16LE(16, 34);
  wav.write('data', 36);
  wav.writeUInt32LE(length * 2, 40);
  for (let index = 0; index < length; index += 1) {
    // Many notes can add up to more than 1. `tanh` bends such peaks smoothly below 1, which also
    // keeps the number within 16 bits, where `writeInt16LE` would otherwise throw.
    wav.writeInt16LE(Math.round(Math.tanh(sound[index] ?? 0) * 32_000), 44 + index * 2);
  }
  return wav;
};
