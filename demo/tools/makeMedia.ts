/**
 * Makes the streams of `demo/media` and the app's intro with ffmpeg, espeak-ng and Chromium:
 *
 *     npx tsx demo/tools/makeMedia.ts [feature short advertisements live radio intro]
 *
 * The results are committed, so only a change of the streams needs this.
 */
import { spawn, spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { openPage } from './browser';
import {
  channelIdent,
  type Film,
  harbourNight,
  hushclock,
  intro,
  moonjar,
  rainyDrive,
} from './films';
import { fontFace, fontFile } from './fonts';
import { playTune, sampleRate, type TuneName } from './tunes';

const mediaFolder = path.join(__dirname, '../media');
/**
 * Holds the files between two steps. They are named after the scene or tune, so a later job that
 * uses the same tune writes over the earlier sound.
 */
const workFolder = mkdtempSync(path.join(tmpdir(), 'mivo-media-'));
/**
 * The encoder's keyframe distance of 48 depends on this rate: 1.92 seconds at 25 frames are 48
 * frames.
 */
const framesPerSecond = 25;

/**
 * Length of every fragment. It contains 48 frames of video and exactly 90 of sound, so that both stay in sync when a
 * live channel repeats its film for days.
 */
const fragmentSeconds = 1.92;

const ffmpeg = (...options: (string | number)[]) => {
  const run = spawnSync('ffmpeg', ['-y', '-v', 'error', ...options.map(String)], {
    stdio: ['ignore', 'inherit', 'inherit'],
  });
  // The status is null if ffmpeg could not be started or was killed, so those cases throw here as
  // well.
  if (run.status !== 0) throw new Error(`ffmpeg failed: ${options.join(' ')}`);
};

/** Draws a scene and returns the path of a video file that also shows the running time. */
const film = async (
  name: string,
  scene: Film | string,
  {
    seconds,
    width = 854,
    height = 480,
    clock = true,
  }: {
    seconds: number;
    width?: number;
    height?: number;
    clock?: boolean;
  },
) => {
  const file = path.join(workFolder, `${name}.mkv`);
  const { page, close } = await openPage(width, height);
  await page.setContent(
    `<style>${fontFace('montserrat', 800)}</style><canvas width=${width} height=${height}></canvas>`,
  );
  // A canvas does not wait for fonts and would draw the first clocks in a fallback font.
  await page.evaluate(`document.fonts.load('800 20px Montserrat')`);
  // The scene travels to the browser as source text, so it must not use imports or variables from
  // around it. A string is taken as the source itself.
  await page.evaluate(`globalThis.drawScene = ${scene.toString()}`);

  // Takes JPEG pictures from stdin and writes a fast, large file of high quality, because each
  // final version is encoded from it again.
  const encoder = spawn(
    'ffmpeg',
    `-y -v error -f image2pipe -c:v mjpeg -r ${framesPerSecond} -i - -c:v libx264 -preset ultrafast -qp 8 ${file}`.split(
      ' ',
    ),
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  const frames = Math.round(seconds * framesPerSecond);
  // One second of pictures per round trip limits how much base64 is held at once. The last batch
  // may be shorter: 30 frames are sent as 25 and 5.
  for (let first = 0; first < frames; first += 25) {
    const pictures = await page.evaluate(
      ({ first, last, rate, seconds, clock }) => {
        const canvas = document.querySelector('canvas') as HTMLCanvasElement;
        const pen = canvas.getContext('2d') as CanvasRenderingContext2D;
        const { width, height } = canvas;
        const result: string[] = [];
        for (let frame = first; frame < last; frame += 1) {
          const time = frame / rate;
          // Saving and restoring undoes the scene's transforms and styles, so the clock and the
          // next frame start from the normal state. The pixels stay, so a scene has to paint over
          // the previous frame itself.
          pen.save();
          (globalThis as unknown as { drawScene: Film }).drawScene(
            pen,
            width,
            height,
            time,
            seconds,
          );
          pen.restore();
          if (clock) {
            // Minutes are not padded but seconds are: 75.2 seconds show as 1:15.
            const text = `${Math.floor(time / 60)}:${String(Math.floor(time % 60)).padStart(2, '0')}`;
            pen.font = `800 ${height * 0.085}px Montserrat`;
            pen.textBaseline = 'alphabetic';
            pen.fillStyle = 'rgba(0,0,0,.45)';
            pen.fillRect(width * 0.05, height * 0.19, width * 0.25, height * 0.12);
            pen.fillStyle = '#fff';
            pen.fillText(text, width * 0.065, height * 0.28);
          }
          // Cuts off the 23 characters of "data:image/jpeg;base64," and leaves the picture data.
          result.push(canvas.toDataURL('image/jpeg', 0.95).slice(23));
        }
        return result;
      },
      { first, last: Math.min(frames, first + 25), rate: framesPerSecond, seconds, clock },
    );
    // The pipe carries no times. A picture's place in the stream decides when it is shown, so the
    // order must be kept.
    for (const picture of pictures) encoder.stdin.write(Buffer.from(picture, 'base64'));
  }
  // The end of the input tells ffmpeg to finish the file. Waiting for its close event then ensures
  // that the caller reads a complete film.
  encoder.stdin.end();
  await Promise.all([close(), new Promise((resolve) => encoder.on('close', resolve))]);
  return file;
};

/**
 * The widths are rounded to even numbers, because yuv420p stores colour for blocks of two by two
 * pixels.
 */
const qualities = [
  { height: 240, width: 426 },
  { height: 360, width: 640 },
  { height: 480, width: 854 },
];

/** Creates a file for each height and shows that height in the picture. */
const encodeQualities = (
  source: string,
  folder: string,
  { heights = [240, 360, 480], quality = 27 } = {},
) => {
  mkdirSync(path.join(mediaFolder, folder), { recursive: true });
  for (const { height, width } of qualities) {
    if (!heights.includes(height)) continue;
    // The label is drawn after scaling, so h is the final height: 240 gives letters of 12 pixels.
    // Its position falls inside the right part of the clock's dark box.
    const label = [
      `drawtext=fontfile=${fontFile('montserrat', 800)}:text=${height}p`,
      'fontcolor=white@0.9:fontsize=h*0.05',
      'x=w*0.205:y=h*0.238',
    ].join(':');
    // A keyframe exactly every 48 frames, with none added at scene cuts, starts each fragment at
    // the same moment in all heights, so a player can switch between them. Without B-frames,
    // pictures are stored in the order they are shown. The timescale gives each frame a whole 512
    // ticks.
    ffmpeg(
      ...['-i', source, '-vf', `scale=${width}:${height}:flags=lanczos,${label}`],
      ...['-c:v', 'libx264', '-preset', 'veryslow', '-tune', 'animation', '-profile:v', 'main'],
      ...['-refs', 3, '-level', '3.0'],
      ...['-crf', quality, '-bf', 0, '-g', 48, '-keyint_min', 48, '-sc_threshold', 0],
      ...['-pix_fmt', 'yuv420p', '-movflags', 'frag_keyframe+empty_moov+default_base_moof'],
      ...['-map_metadata', -1, '-fflags', '+bitexact', '-video_track_timescale', 12800],
      path.join(mediaFolder, folder, `video-${height}.mp4`),
    );
  }
};

/** Makes the tune quieter and speaks sentences over it, each at its second. */
const speakOver = (wav: string, sentences: Record<number, string>) => {
  const spoken = path.join(workFolder, 'spoken.wav');
  // Input 0 is the tune, so sentences count from 1. With sentences at 1, 6 and 12, the second gets
  // [2]adelay=6000[voice1], as adelay takes milliseconds.
  const voices = Object.entries(sentences).map(([second, sentence], index) => {
    const file = path.join(workFolder, `sentence-${index}.wav`);
    spawnSync('espeak-ng', ['-v', 'en-gb', '-s', '150', '-w', file, sentence]);
    return { file, delay: `[${index + 1}]adelay=${Number(second) * 1000}[voice${index}]` };
  });
  const inputs = voices.map((_, index) => `[voice${index}]`).join('');
  // The mix ends with the tune, however long the last sentence is. Without normalize=0, amix would
  // lower each input according to their number, on top of the tune's own 0.3.
  const mix = `[0]volume=0.3[tune];[tune]${inputs}amix=${voices.length + 1}:first:normalize=0`;
  const filter = [...voices.map(({ delay }) => delay), mix].join(';');
  const files = [wav, ...voices.map((voice) => voice.file)].flatMap((file) => ['-i', file]);
  ffmpeg(...files, '-filter_complex', filter, '-ar', sampleRate, spoken);
  return spoken;
};

const encodeTune = (
  tune: TuneName,
  seconds: number,
  file: string,
  bitRate = '48k',
  sentences?: Record<number, string>,
) => {
  const music = path.join(workFolder, `${tune}.wav`);
  const raw = path.join(workFolder, `${tune}.aac`);
  writeFileSync(music, playTune(tune, seconds));
  const wav = sentences ? speakOver(music, sentences) : music;
  // Encodes in two steps, because the delay at the start of the encoder would shift the fragments by part of a frame.
  const frames = Math.round((seconds * 48_000) / 1024);
  // The loop plays the tune twice so that the encoder does not run out of sound, and the frame
  // limit cuts it to length: 96 seconds at 48 kHz are 4500 frames, or 50 fragments of 90.
  ffmpeg('-stream_loop', 1, '-i', wav, '-c:a', 'aac', '-b:a', bitRate, '-frames:a', frames, raw);
  mkdirSync(path.dirname(path.join(mediaFolder, file)), { recursive: true });
  // Copies the sound without encoding it again. The filter moves the header of each raw AAC frame
  // into the MP4 settings, and the fragment length is given in microseconds.
  ffmpeg(
    ...['-i', raw, '-c', 'copy', '-bsf:a', 'aac_adtstoasc', '-map_metadata', -1],
    ...['-frag_duration', Math.round(fragmentSeconds * 1e6)],
    ...['-movflags', 'delay_moov+default_base_moof', '-fflags', '+bitexact'],
    path.join(mediaFolder, file),
  );
};

/**
 * The folder is also the name of the film's work file, and the live job compares it to choose the
 * tune.
 */
const channels: [folder: string, name: string, colours: [string, string, string]][] = [
  ['mivo-news', 'Mivo News', ['#0c2a55', '#2f7fd0', '#c90e0e']],
  ['mivo-sports', 'Mivo Sports', ['#0b3b2a', '#2bb673', '#e8a200']],
  ['mivo-music', 'Mivo Music', ['#3a0f4f', '#b04fd8', '#ff5d8f']],
  ['mivo-cinema', 'Mivo Cinema', ['#40140f', '#d0633a', '#b8862d']],
];

/**
 * The keys are the names accepted on the command line, and their order here is the order of work.
 */
const jobs: Record<string, () => Promise<void>> = {
  feature: async () => {
    const seconds = fragmentSeconds * 50;
    encodeQualities(await film('feature', harbourNight, { seconds }), 'feature', { quality: 26 });
    encodeTune('evening', seconds, 'feature/audio-eng.mp4');
    encodeTune('village', seconds, 'feature/audio-swa.mp4');
  },
  short: async () => {
    const seconds = fragmentSeconds * 10;
    encodeQualities(await film('short', rainyDrive, { seconds }), 'short', { quality: 29 });
    encodeTune('studio', seconds, 'short/audio-eng.mp4');
    encodeTune('village', seconds, 'short/audio-swa.mp4');
    // The same tune and length as the normal sound, with the descriptions spoken over it, so the
    // two can replace each other.
    encodeTune('studio', seconds, 'short/audio-eng-described.mp4', '32k', {
      1: 'Night. Rain falls on a wide road into the city.',
      6: 'Cars pass: red lights on the left, yellow ones on the right.',
      12: 'The towers come closer. Most of their windows are lit.',
    });
  },
  advertisements: async () => {
    const seconds = fragmentSeconds * 3;
    // The names of the imported scenes also become the output folders, so renaming an import moves
    // its files.
    for (const [folder, scene] of Object.entries({ moonjar, hushclock })) {
      const source = await film(folder, scene, { seconds, clock: false });
      // Advertisements need the same quality setting as the film, because they share its decoder settings in the
      // stream.
      encodeQualities(source, folder, { quality: 26 });
      encodeTune('studio', seconds, `${folder}/audio-eng.mp4`);
    }
  },
  live: async () => {
    const seconds = fragmentSeconds * 10;
    for (const [folder, name, colours] of channels) {
      const source = await film(folder, channelIdent(name, colours), { seconds });
      // Channels get no 360 version.
      encodeQualities(source, folder, { heights: [240, 480], quality: 32 });
      encodeTune(folder === 'mivo-news' ? 'studio' : 'village', seconds, `${folder}/audio-eng.mp4`);
    }
  },
  // Radio has sound without video: 20 fragments are 38.4 seconds.
  radio: async () => {
    encodeTune('lagoon', fragmentSeconds * 20, 'coast-fm/audio-eng.mp4', '40k');
    encodeTune('village', fragmentSeconds * 20, 'city-fm/audio-eng.mp4', '40k');
  },
  intro: async () => {
    const source = await film('intro', intro, {
      seconds: 1.2,
      width: 480,
      height: 480,
      clock: false,
    });
    // A plain file rather than a fragmented stream, so its length need not fit the fragments. The
    // faststart flag puts the index first, so playback can begin before the whole file is read.
    ffmpeg(
      ...['-i', source, '-an', '-c:v', 'libx264', '-preset', 'veryslow', '-crf', 23],
      ...['-pix_fmt', 'yuv420p', '-movflags', '+faststart', '-map_metadata', -1],
      path.join(__dirname, '../../src/assets/video/mivoIntro.mp4'),
    );
  },
};

const run = async () => {
  // Without names, all jobs run. A name that matches no job is passed over silently.
  const wanted = process.argv.slice(2);
  for (const [name, job] of Object.entries(jobs)) {
    if (wanted.length && !wanted.includes(name)) continue;
    // Jobs must run one after another, because they share file names in the work folder.
    await job();
    console.log(`${name}: done`);
  }
  rmSync(workFolder, { recursive: true, force: true });
};

run().catch((error) => {
  console.error(error);
  process.exit(1);
});
