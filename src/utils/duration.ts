interface ClockForm {
  /** "always", or only "whenAny" hours have passed. */
  hours: 'always' | 'whenAny';
  hourDigits: 1 | 2;
}

const padded = (value: number, digits = 2) => String(value).padStart(digits, '0');

function toClock(seconds: number, { hours, hourDigits }: ClockForm) {
  const wholeHours = Math.floor(seconds / 3600);
  const rest = [Math.floor((seconds / 60) % 60), Math.floor(seconds % 60)].map((part) =>
    padded(part),
  );
  const withHours = hours === 'always' || wholeHours > 0;
  return [...(withHours ? [padded(wholeHours, hourDigits)] : []), ...rest].join(':');
}

/** 3725 as 01:02:05, 125 as 00:02:05. */
export const formatTimeSecondsToHMS = (seconds = 0) =>
  toClock(seconds, { hours: 'always', hourDigits: 2 });

/** 3725 as 01:02:05, 125 as 02:05. */
export const formatTimeSecondsToHMS_V2 = (seconds = 0) =>
  toClock(seconds, { hours: 'whenAny', hourDigits: 2 });

/** 3725 as 1:02:05, 125 as 02:05. */
export const secondToTime = (seconds: number) =>
  toClock(seconds, { hours: 'whenAny', hourDigits: 1 });

/** As `formatTimeSecondsToHMS_V2`, without a text for what is no number. */
export const secondsToTimeString = (seconds?: number | null) =>
  Number.isFinite(seconds) ? formatTimeSecondsToHMS_V2(seconds as number) : '';

/** 5400 as "1h 30min"; parts that are 0 are left out. */
export function toHHMMSS(seconds: number | string): string {
  const minutes = Math.floor(Number(seconds) / 60);
  const hours = Math.floor(minutes / 60);
  return [hours > 0 && `${hours}h`, minutes % 60 > 0 && `${minutes % 60}min`]
    .filter(Boolean)
    .join(' ');
}
