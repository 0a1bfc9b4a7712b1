/*
 * Encrypts MP4 tracks with Common Encryption while they are served. `protectOpening` declares in
 * the header that the track is encrypted and with which key id; `protectFragment` encrypts the
 * samples of one fragment and adds the boxes that a player needs to decrypt them. The two must
 * agree on the scheme and on `vectorLength`. Both insert bytes through `appendInside`, which
 * returns a new buffer, so the buffers passed in stay unchanged.
 */
import { createCipheriv } from 'node:crypto';
import { type Box, findBox, readBoxes } from './fragments';

/** A key for Common Encryption ("cenc"). Players get it with the licence for the stream. */
export type ContentKey = { id: Buffer; key: Buffer };

/**
 * The size at the front includes the 8 bytes of size and type: `schm` with 12 bytes of content is
 * 20 bytes long. Lists of numbers become one byte per number, so 32-bit values have to go through
 * `numbers`.
 */
const box = (type: string, ...parts: (Buffer | number[])[]) => {
  const body = Buffer.concat(parts.map((part) => Buffer.from(part)));
  const head = Buffer.alloc(8);
  head.writeUInt32BE(body.length + 8);
  head.write(type, 4, 'latin1');
  return Buffer.concat([head, body]);
};

/**
 * Writes big-endian 32-bit values, as MP4 expects: three numbers give 12 bytes. Negative values
 * make the write throw.
 */
const numbers = (...values: number[]) => {
  const bytes = Buffer.alloc(values.length * 4);
  values.forEach((value, index) => {
    bytes.writeUInt32BE(value, index * 4);
  });
  return bytes;
};

/**
 * Bytes of the initialisation vector that are stored per sample. The other half of the 16-byte
 * counter block starts at zero and counts the blocks, so it isn't sent.
 */
const vectorLength = 8;

/** Appends `added` to the innermost of the nested boxes in `way`, and corrects the sizes of all of them. */
const appendInside = (content: Buffer, way: Box[], added: Buffer) => {
  // `way` must run from the outermost box to the innermost, each inside the one before.
  const end = (way.at(-1) as Box).end;
  const result = Buffer.concat([content.subarray(0, end), added, content.subarray(end)]);
  // The new bytes come after the start of every box in `way`, so the old starts are still right in
  // the result. Only the sizes grow: a box of 100 bytes is 140 long after 40 were added.
  for (const { start, end: oldEnd } of way) {
    result.writeUInt32BE(oldEnd - start + added.length, start);
  }
  return result;
};

/** Marks the track as encrypted, with the id of its key. */
export const protectOpening = (opening: Buffer, { id }: ContentKey) => {
  const outer = [
    'moov',
    'moov/trak',
    'moov/trak/mdia',
    'moov/trak/mdia/minf',
    'moov/trak/mdia/minf/stbl',
  ];
  const descriptions = findBox(opening, 'moov/trak/mdia/minf/stbl/stsd');
  // Skips 16 bytes to reach the first entry: 8 for size and type, 4 for version and flags, 4 for
  // the number of entries.
  const [entry] = readBoxes(opening, descriptions.start + 16, descriptions.end);
  if (!entry) throw new Error('The track has no description');

  // `frma` keeps the original type of the entry, which is overwritten below and which players need
  // to choose a decoder. `tenc` says that samples are encrypted, how long their vectors are, and
  // which key id applies. Its id field has a fixed size, so the id must have 16 bytes.
  const scheme = box(
    'sinf',
    box('frma', Buffer.from(entry.type, 'latin1')),
    box('schm', numbers(0), Buffer.from('cenc'), numbers(0x10000)),
    box('schi', box('tenc', numbers(0), [0, 0, 1, vectorLength], id)),
  );
  const way = [...outer.map((path) => findBox(opening, path)), descriptions, entry];
  const result = appendInside(opening, way, scheme);
  // The entry's start lies before the inserted bytes, so it is still valid. The type follows the 4
  // bytes of size.
  result.write(entry.type === 'mp4a' ? 'enca' : 'encv', entry.start + 4, 'latin1');
  return result;
};

/**
 * Finds the size of each sample, either in the run itself or, if the run has none, from the usual
 * size in the track fragment header. Both boxes have optional fields whose presence is given by
 * flags, so positions depend on what comes before.
 */
const readSampleSizes = (fragment: Buffer, run: Box, header: Box) => {
  // The upper byte is the version, so it is masked out.
  const flags = fragment.readUInt32BE(run.start + 8) & 0xffffff;
  const count = fragment.readUInt32BE(run.start + 12);
  const headerFlags = fragment.readUInt32BE(header.start + 8) & 0xffffff;
  // Counts the optional fields in front of the usual size. The one for flag 0x1 is 8 bytes long
  // instead of 4, hence the extra 4 below. With the flags 0x1, 0x8 and 0x10 the size is at 16 + 2
  // * 4 + 4 = 28.
  const beforeSize = [0x1, 0x2, 0x8].filter((flag) => headerFlags & flag).length;
  const usualSize =
    headerFlags & 0x10
      ? fragment.readUInt32BE(header.start + 16 + beforeSize * 4 + (headerFlags & 0x1 ? 4 : 0))
      : 0;
  // The fixed part takes 16 bytes; a data offset and the flags of the first sample may follow
  // before the list of samples.
  let place = run.start + 16 + (flags & 0x1 ? 4 : 0) + (flags & 0x4 ? 4 : 0);
  // The callbacks run in order and share `place`. Each must step over all fields of its sample,
  // also those it doesn't use, or the sizes after it would be read from the wrong place.
  return Array.from({ length: count }, () => {
    if (flags & 0x100) place += 4;
    const size = flags & 0x200 ? fragment.readUInt32BE(place) : usualSize;
    if (flags & 0x200) place += 4;
    if (flags & 0x400) place += 4;
    if (flags & 0x800) place += 4;
    return size;
  });
};

/**
 * Lengths in bytes of a readable stretch and the encrypted one right after it.
 */
type Part = { clear: number; secret: number };

/** Splits a video sample into parts that stay readable (the length and first bytes of each unit) and encrypted ones. */
const splitPicture = (sample: Buffer) => {
  const parts: Part[] = [];
  for (let place = 0; place < sample.length; ) {
    // Each unit starts with its length in 4 bytes, which don't count towards that length.
    const unit = 4 + sample.readUInt32BE(place);
    // At least 32 bytes after the length stay readable, and the encrypted part is a multiple of
    // 16, the block size of AES. A unit of 100 bytes gets floor(68 / 16) * 16 = 64 encrypted and
    // 40 readable bytes, including the 4 of the length. A unit of 30 bytes stays readable as a
    // whole.
    const secret = Math.max(0, Math.floor((unit - 4 - 32) / 16) * 16);
    parts.push({ clear: unit - secret, secret });
    place += unit;
  }
  return parts;
};

export const protectFragment = (
  source: Buffer,
  position: number,
  kind: 'video' | 'audio',
  { key }: ContentKey,
) => {
  // The samples are encrypted in place, so this works on a copy.
  const fragment = Buffer.from(source);
  const [movie, track] = [findBox(fragment, 'moof'), findBox(fragment, 'moof/traf')];
  const run = findBox(fragment, 'moof/traf/trun');
  const sizes = readSampleSizes(fragment, run, findBox(fragment, 'moof/traf/tfhd'));

  // The samples lie one after another behind the 8-byte head of `mdat`, in the order of the run.
  let place = findBox(fragment, 'mdat').start + 8;
  const entries = sizes.map((size, index) => {
    // A view into `fragment`, not a copy: what is written to it below ends up in the result.
    const sample = fragment.subarray(place, place + size);
    place += size;
    // The counter block: position and sample number, both counted from 1, then 8 zero bytes for
    // the block counter. Sample 0 at position 3 gets 4 and 1. Players can rebuild it from the 8
    // bytes that are stored.
    const vector = Buffer.alloc(16);
    vector.writeUInt32BE(position + 1, 0);
    vector.writeUInt32BE(index + 1, 4);
    const cipher = createCipheriv('aes-128-ctr', key, vector);
    // Only video is split into parts. Sound is encrypted as a whole and needs no list of parts.
    // Counter mode keeps the length, so sample sizes stay right either way.
    const parts = kind === 'video' ? splitPicture(sample) : [];
    if (kind === 'audio') cipher.update(sample).copy(sample);
    let inside = 0;
    // One cipher runs through all parts, so the key stream continues from one encrypted part to
    // the next and skips the readable bytes. Players decrypt in the same manner.
    for (const { clear, secret } of parts) {
      inside += clear;
      cipher.update(sample.subarray(inside, inside + secret)).copy(sample, inside);
      inside += secret;
    }
    // Two bytes for the number of parts, then 6 for each: 2 for the readable length and 4 for the
    // encrypted one. Three parts take 20 bytes, which makes an entry of 28 with the vector.
    const list = Buffer.alloc(parts.length ? 2 + parts.length * 6 : 0);
    if (parts.length) list.writeUInt16BE(parts.length);
    parts.forEach(({ clear, secret }, number) => {
      list.writeUInt16BE(clear, 2 + number * 6);
      list.writeUInt32BE(secret, 4 + number * 6);
    });
    return Buffer.concat([vector.subarray(0, vectorLength), list]);
  });

  const count = numbers(entries.length);
  // Lists the length of each entry, since they differ with the number of parts; the single zero
  // before the count says that there is no common length. A length has one byte, so an entry can
  // have at most 255: 40 parts give 8 + 2 + 240 = 250.
  const lengths = box(
    'saiz',
    numbers(0),
    [0],
    count,
    entries.map((entry) => entry.length),
  );
  // The `saio` box has 8 bytes of head and three numbers of 4 bytes. Its length must be known
  // before it is built, because the offset inside it points past the box itself. The 16 below are
  // the head, flags and count of `senc`, which precede the first vector.
  const offsetLength = 20;
  // Position of the first initialisation vector, counted from the start of the fragment.
  const offset = track.end - movie.start + lengths.length + offsetLength + 16;
  const offsets = box('saio', numbers(0, 1, offset));
  // Flag 2 tells players that lists of parts follow the vectors.
  const vectors = box('senc', numbers(kind === 'video' ? 2 : 0), count, ...entries);
  const added = Buffer.concat([lengths, offsets, vectors]);

  const result = appendInside(fragment, [movie, track], added);
  const dataOffset = run.start + 16;
  // The run stores the distance from the start of `moof` to its first sample. As `moof` has grown,
  // the samples have moved back by the same number of bytes: 500 becomes 620 after 120 were added.
  // This needs a run that contains the offset, as it is its first optional field.
  result.writeInt32BE(result.readInt32BE(dataOffset) + added.length, dataOffset);
  return result;
};
