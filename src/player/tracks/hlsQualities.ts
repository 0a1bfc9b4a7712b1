/*
 * Downloads an HLS playlist and reads a height and bit rate from each stream line that states a
 * resolution.
 */
import type { VideoTrack } from '#/platform/video/types';

const numberIn = (line: string, pattern: RegExp) => Number(pattern.exec(line)?.[1] ?? 0);

/**
 * The `[:,]` before BANDWIDTH keeps AVERAGE-BANDWIDTH from matching, because a hyphen precedes the
 * word there.
 */
const extractQualityLevels = (playlist: string): VideoTrack[] =>
  playlist
    .split('\n')
    .filter((line) => line.startsWith('#EXT-X-STREAM-INF') && line.includes('RESOLUTION='))
    .map((line) => ({
      height: numberIn(line, /RESOLUTION=\d+x(\d+)/),
      bitrate: numberIn(line, /[:,]BANDWIDTH=(\d+)/),
    }));

/** Reads the qualities from the playlist, for devices whose video view doesn't report them. */
export async function fetchHLSPlaylist(address: string): Promise<VideoTrack[] | undefined> {
  try {
    return extractQualityLevels(await (await fetch(address)).text());
  } catch {
    return undefined;
  }
}
