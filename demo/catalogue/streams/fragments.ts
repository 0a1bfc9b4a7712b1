import { readFileSync } from 'node:fs';
import path from 'node:path';

const mediaFolder = path.join(__dirname, '../../media');

/** Every fragment of every file in `demo/media` lasts this long. */
export const fragmentSeconds = 1.92;

/** One quality or language: what a player loads first, then its fragments in order. */
export type Track = {
  opening: Buffer;
  fragments: Buffer[];
  /** Ticks of the track's clock in one fragment. */
  ticks: number;
};

export type Box = { type: string; start: number; end: number };

/** The boxes that lie side by side between two places. */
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

/** Follows a path like "moof/traf/tfdt" down from the top. */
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
 * The fragment at any position of an endless stream: after the last one the first follows, with
 * its clock set on, so that players see one stream without a seam.
 */
export const endlessFragment = ({ fragments, ticks }: Track, position: number) => {
  const fragment = Buffer.from(fragments[position % fragments.length] as Buffer);
  const clock = findBox(fragment, 'moof/traf/tfdt').start;
  fragment.writeBigUInt64BE(BigInt(position) * BigInt(ticks), clock + 12);
  fragment.writeUInt32BE(position + 1, findBox(fragment, 'moof/mfhd').start + 12);
  return fragment;
};
