import dayjs from 'dayjs';
import type { EpgChannel, EpgEvent } from '#/store/records';
import { isActiveEpg, isSameDayByDate } from './dates';

/** The percentage of a programme that is over; nothing while it isn't on air. */
export function progressAt(now: number, { eventStartUtc, eventEndUtc }: EpgEvent) {
  if (!isActiveEpg(eventStartUtc, eventEndUtc, now)) return undefined;
  return (100 * (now - eventStartUtc)) / (eventEndUtc - eventStartUtc);
}

/** The programmes between two times, cut to them, with a filler wherever nothing is on. */
function fillWindow(programmes: EpgEvent[], from: number, to: number, filler: Partial<EpgEvent>) {
  const inWindow = programmes
    .filter(({ eventStartUtc, eventEndUtc }) => eventStartUtc < to && eventEndUtc > from)
    .sort((one, other) => one.eventStartUtc - other.eventStartUtc);
  const filled: EpgEvent[] = [];
  let filledUntil = from;
  const fillUntil = (time: number) => {
    if (time > filledUntil) {
      filled.push({ ...filler, live: false, eventStartUtc: filledUntil, eventEndUtc: time });
    }
  };
  for (const programme of inWindow) {
    const eventStartUtc = Math.max(programme.eventStartUtc, from);
    const eventEndUtc = Math.min(programme.eventEndUtc, to);
    fillUntil(eventStartUtc);
    filled.push({ ...programme, eventStartUtc, eventEndUtc });
    filledUntil = Math.max(filledUntil, eventEndUtc);
  }
  fillUntil(to);
  return filled;
}

function fillGuide(
  channels: EpgChannel[] | undefined,
  day: number | undefined,
  filler: Partial<EpgEvent>,
  from = dayjs(day).startOf('day'),
) {
  if (!channels?.length || !day) return undefined;
  const to = dayjs(day).endOf('day').startOf('second');
  return channels.map((channel) => ({
    ...channel,
    channelDay: fillWindow(channel.channelDay ?? [], from.valueOf(), to.valueOf(), filler),
  }));
}

/** The whole guide of a day without gaps. */
export const addFillerDataEPG = (channels?: EpgChannel[], day?: number) =>
  fillGuide(channels, day, { isFillerData: true, title: 'Program details not available' });

/** The guide of phones and tablets: today begins with the current hour. */
export function addFillerDataEPGMobile(channels?: EpgChannel[], day?: number) {
  const title = 'No information available';
  const filler = { isFiller: true, isFillData: true, title, defaultTitle: title };
  return fillGuide(
    channels,
    day,
    filler,
    isSameDayByDate(day) ? dayjs().startOf('hour') : undefined,
  );
}
