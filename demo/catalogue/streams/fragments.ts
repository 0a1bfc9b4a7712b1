import { readFileSync } from 'node:fs';
import path from 'node:path';

const mediaFolder = path.join(__dirname, '../../media');

/** Length of every fragment in `demo/media`. */
export const fragmentSeconds = 1.92;

/** One quality or language of a stream: the header that players load first, then the fragments. */
export type Track = {
  opening: Buffer;
  fragments: Buffer[];
  /** Length of a fragment in units of the track's clock. */
  ticks: number;
};

export type Box = { type: string; start: number; end: number };

/** Reads the boxes between two positions of an MP4 file. Boxes inside them are not read. */
export const readBoxes = (content: Buffer, start = 0, end = content.length) => {
  const boxes: Box[] = [];
  for (let place = start; place + 8 <= end; ) {
    const size = content.readUInt32BE(place);
    if (size < 8) break;
    boxes.push({
      type: content.toString('latin1', place + 4, place + 8),
      start: place,
      end: place + size,
    });
    place += size;
  }
  return boxes;
};

/** Finds an inner box by a path like "moof/traf/tfdt". */
export const findBox = (content: Buffer, boxPath: string) => {
  let [start, end] = [0, content.length];
  let box: Box | undefined;
  for (const type of boxPath.split('/')) {
    box = readBoxes(content, start, end).find((one) => one.type === type);
    if (!box) throw new Error(`No ${boxPath} in this file`);
    start = box.start + 8;
    end = box.end;
  }
  return box as Box;
};

const tracks = new Map<string, Track>();

export const loadTrack = (stream: string, name: string) => {
  const file = `${stream}/${name}.mp4`;
  const known = tracks.get(file);
  if (known) return known;

  const content = readFileSync(path.join(mediaFolder, file));
  const boxes = readBoxes(content);
  const starts = boxes.filter(({ type }) => type === 'moof').map(({ start }) => start);
  const end = boxes.find(({ type }) => type === 'mfra')?.start ?? content.length;
  const opening = content.subarray(0, starts[0]);
  const clock = findBox(opening, 'moov/trak/mdia/mdhd').start;
  const track = {
    opening,
    fragments: starts.map((start, index) => content.subarray(start, starts[index + 1] ?? end)),
    ticks: Math.round(opening.readUInt32BE(clock + 20) * fragmentSeconds),
  };
  tracks.set(file, track);
  return track;
};

/**
 * Returns a fragment of an endless stream, which repeats its fragments. Their clock is set forward, so that players
 * don't notice the repetition.
 */
export const endlessFragment = ({ fragments, ticks }: Track, position: number) => {
  const fragment = Buffer.from(fragments[position % fragments.length] as Buffer);
  const clock = findBox(fragment, 'moof/traf/tfdt').start;
  fragment.writeBigUInt64BE(BigInt(position) * BigInt(ticks), clock + 12);
  fragment.writeUInt32BE(position + 1, findBox(fragment, 'moof/mfhd').start + 12);
  return fragment;
};
