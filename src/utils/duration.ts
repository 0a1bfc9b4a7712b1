const padded = (value: number, digits = 2) => String(Math.floor(value)).padStart(digits, '0');

function toClock(seconds: number, hourDigits: 1 | 2, showsHours = seconds >= 3600) {
  const minutesAndSeconds = `${padded((seconds / 60) % 60)}:${padded(seconds % 60)}`;
  return showsHours
    ? `${padded(seconds / 3600, hourDigits)}:${minutesAndSeconds}`
    : minutesAndSeconds;
}

/** 3725 as 01:02:05, 125 as 00:02:05. */
export const formatTimeSecondsToHMS = (seconds = 0) => toClock(seconds, 2, true);

/** 3725 as 01:02:05, 125 as 02:05. */
export const formatTimeSecondsToHMS_V2 = (seconds = 0) => toClock(seconds, 2);

/** Like `formatTimeSecondsToHMS_V2`, but returns an empty text if `seconds` is not a number. */
export const secondsToTimeString = (seconds?: number | null) =>
  Number.isFinite(seconds) ? toClock(Number(seconds), 2) : '';

/** 3725 as 1:02:05, 125 as 02:05. */
export const secondToTime = (seconds: number) => toClock(seconds, 1);

/** 5400 as "1h 30min"; parts that are 0 are left out. */
export function toHHMMSS(seconds: number | string): string {
  const minutes = Math.floor(Number(seconds) / 60);
  const hours = Math.floor(minutes / 60);
  return [hours > 0 && `${hours}h`, minutes % 60 > 0 && `${minutes % 60}min`]
    .filter(Boolean)
    .join(' ');
}
