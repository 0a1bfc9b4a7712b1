import dayjs from 'dayjs';
import type { EpgChannel, EpgEvent } from '#/store/records';
import { isSameDayByDate } from './dates';

type Filler = Partial<EpgEvent>;

/** The programmes between two times, cut to them, with a filler wherever nothing is on. */
function fillWindow(programmes: EpgEvent[], from: number, to: number, filler: Filler) {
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

function fillChannels(
  channels: EpgChannel[] | undefined,
  day: number | undefined,
  filler: Filler,
  startOfWindow: (day: number) => number,
) {
  if (!channels?.length || !day) return undefined;
  const from = startOfWindow(day);
  const to = dayjs(day).endOf('day').startOf('second').valueOf();
  return channels.map((channel) => ({
    ...channel,
    channelDay: fillWindow(channel.channelDay ?? [], from, to, filler),
  }));
}

const startOfDay = (day: number) => dayjs(day).startOf('day').valueOf();

/** The guide of phones and tablets: today begins with the current hour. */
export const addFillerDataEPGMobile = (channels?: EpgChannel[], day?: number) =>
  fillChannels(
    channels,
    day,
    {
      isFiller: true,
      isFillData: true,
      title: 'No information available',
      defaultTitle: 'No information available',
    },
    (time) => (isSameDayByDate(time) ? dayjs().startOf('hour').valueOf() : startOfDay(time)),
  );

/** The whole day of every channel. */
export const addFillerDataEPG = (channels?: EpgChannel[], day?: number) =>
  fillChannels(
    channels,
    day,
    { isFillerData: true, title: 'Program details not available' },
    startOfDay,
  );
