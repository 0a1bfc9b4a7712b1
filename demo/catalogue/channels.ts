/*
 * Holds the television channels and radio stations as plain data, with two lists filtered by kind
 * and a lookup by id. The guide repeats a channel's programmes from 1970 onwards and works out
 * start and end times from their lengths, so no clock time is stored here. The channel details
 * copy the other fields into responses. The lists are built once on loading and share the same
 * objects, so a change to an entry shows up everywhere.
 */
import { moreChannels } from './moreChannels';
import type { Programme } from './programmes';
import type { Access } from './titles';

/**
 * Has the same fields as `Channel` in channel.ts, which the guide and the details accept. Entries
 * pass between the two by shape alone, so a field must change in both.
 */
export type Channel = {
  /**
   * Must be unique among titles, episodes and trailers too, because `findContent` tries those
   * first. It is also part of picture paths and of event ids such as `coast-fm_180`.
   */
  id: string;
  title: string;
  /**
   * For radio, the details join title and number, as in "Coast FM,88.4", and guide events without
   * a matching title show the station's own picture.
   */
  kind: 'tv' | 'radio';
  /** Where viewers find it on the dial. */
  number: number;
  /**
   * The first genre becomes the primary one and the whole list the secondary one, so order
   * matters.
   */
  genres: string[];
  /**
   * All are listed as audio languages, but guide events name only the first.
   */
  languages: string[];
  description: string;
  /**
   * Anything but 'free' adds an offer with the entitlement `MIVO_LIVE`.
   */
  access: Access;
  /**
   * Not unique: `lake-fm` and `open-fm` both play `city-fm`, so a stream can't identify a channel.
   */
  stream: string;
  /** How its pictures are saved. */
  pictures?: 'webp' | 'svg';
  /** Shown in this order around the clock. */
  programmes: Programme[];
};

/**
 * Changing a programme's minutes moves the channel's other start times and thus its event ids.
 * Mivo News adds up to 180 minutes, so a round starts at 03:00 UTC, and at 04:00, 60 minutes in,
 * Coast to Coast is on, having begun at 03:45. An entry without a title takes up its minutes but
 * is left out of the guide, and an empty list means no guide at all.
 */
export const channels: Channel[] = [
  {
    id: 'mivo-news',
    title: 'Mivo News',
    kind: 'tv',
    number: 101,
    genres: ['News'],
    languages: ['English'],
    description:
      'What happened, what it means and what comes next. Around the clock, from five cities.',
    access: 'free',
    stream: 'mivo-news',
    programmes: [
      ['The Half Hour', 30, 'All that matters right now, in thirty minutes.'],
      [
        'Market Watch',
        15,
        'Coffee, copper, currencies, and what your shopping basket makes of them.',
      ],
      [
        'Coast to Coast',
        45,
        'Reporters from Lamu to Kilwa on the stories that start by the water.',
      ],
      ['The Half Hour', 30, 'All that matters right now, in thirty minutes.'],
      ['The Long Question', 60, 'One guest, one question, no interruptions.'],
    ],
  },
  {
    id: 'mivo-sports',
    title: 'Mivo Sports',
    kind: 'tv',
    number: 102,
    genres: ['Sports'],
    languages: ['Swahili', 'English'],
    description: 'Live matches, long runs and loud opinions.',
    access: 'free',
    stream: 'mivo-sports',
    programmes: [
      ['Matchday Live', 120, 'Harbour City against Lakeside United, with the crowd turned up.'],
      ['Extra Time', 30, 'The goals again, and the ones that should have been.'],
      ['On the Road', 60, 'Cyclists, runners and the people who hand them water.'],
      ['Ringside', 30, 'Six rounds from the best night of boxing this month.'],
    ],
  },
  {
    id: 'mivo-music',
    title: 'Mivo Music',
    kind: 'tv',
    number: 103,
    genres: ['Music', 'Entertainment'],
    languages: ['Swahili'],
    description: 'New songs before everyone hums them, old ones because everyone still does.',
    access: 'free',
    stream: 'mivo-music',
    programmes: [
      ['Fresh Pressed', 30, 'Ten new videos, chosen by people who dance badly and listen well.'],
      ['Taarab Lounge', 60, 'Strings, stories and a very comfortable sofa.'],
      ['Rooftop Sessions', 30, 'One band, one roof, one take.'],
      ['The Slow Hour', 60, 'For the drive home and the long way round.'],
    ],
  },
  {
    id: 'mivo-cinema',
    title: 'Mivo Cinema',
    kind: 'tv',
    number: 104,
    genres: ['Movies', 'Entertainment'],
    languages: ['English'],
    description: 'A film at any hour, without a break.',
    access: 'pack',
    stream: 'mivo-cinema',
    programmes: [
      ['Harbour Lights', 120, 'The last lighthouse keeper, a crane driver and a secret code.'],
      ['Red Dust Highway', 105, 'Eight hundred kilometres, one cracked radiator.'],
      ['Behind the Scene', 15, 'How they flooded a street for The Long Rains.'],
      ['The Quiet Orchestra', 120, 'What does music look like?'],
    ],
  },
  {
    id: 'coast-fm',
    title: 'Coast FM',
    kind: 'radio',
    number: 88.4,
    genres: ['Music'],
    languages: ['Swahili', 'English'],
    description: 'Easy mornings and warm nights by the sea.',
    access: 'free',
    stream: 'coast-fm',
    programmes: [
      ['Good Morning, Coast', 180, 'Tide times, traffic and the first song of the day.'],
      ['The Long Lunch', 120, 'Requests, recipes and a little gossip.'],
      ['Sea Breeze', 120, 'Two hours without talking.'],
      ['Night Ferry Radio', 60, 'Letters from listeners who are still awake.'],
    ],
  },
  {
    id: 'city-fm',
    title: 'City FM',
    kind: 'radio',
    number: 97.1,
    genres: ['Music', 'News'],
    languages: ['English'],
    description: 'The beat between the headlines.',
    access: 'free',
    stream: 'city-fm',
    programmes: [
      ['Rush Hour', 120, 'Music that moves faster than the traffic.'],
      ['Newsroom', 30, 'The day in the time it takes to drink a coffee.'],
      ['Backbeat', 90, 'New bands from the room above the car wash.'],
    ],
  },
  {
    id: 'lake-fm',
    title: 'Lake FM',
    kind: 'radio',
    number: 91.5,
    genres: ['Talk'],
    languages: ['Swahili'],
    description: 'Neighbours on air.',
    access: 'free',
    stream: 'city-fm',
    pictures: 'svg',
    programmes: [
      ['The Ferry Queue', 60, 'Who is waiting, and for what.'],
      ['Ask Mzee', 45, 'Advice that was free for a reason.'],
      ['', 75, ''],
      ['Fish and Figures', 30, 'Prices from eleven landing sites.'],
    ],
  },
  {
    id: 'taarab-fm',
    title: 'Taarab FM',
    kind: 'radio',
    number: 102.3,
    genres: ['Music'],
    languages: ['Swahili'],
    description: 'Strings from noon to noon.',
    access: 'pack',
    stream: 'coast-fm',
    pictures: 'svg',
    programmes: [
      ['Old Courtyards', 120, 'Recordings with rain in them.'],
      ['Verse by Verse', 30, 'What she really sang about him.'],
      ['Violins at Night', 150, 'Nobody speaks.'],
    ],
  },
  {
    id: 'open-fm',
    title: 'Open FM',
    kind: 'radio',
    number: 106,
    genres: ['Talk', 'Music'],
    languages: ['English'],
    description: 'Whoever comes in first has the microphone.',
    access: 'free',
    stream: 'city-fm',
    pictures: 'svg',
    programmes: [],
  },
  ...moreChannels,
];

/**
 * Keeps the order of `channels`, with those from `moreChannels` last.
 */
export const televisionChannels = channels.filter(({ kind }) => kind === 'tv');
export const radioStations = channels.filter(({ kind }) => kind === 'radio');
/**
 * Returns the first exact match, or undefined. `findShowing` relies on that when an event id can't
 * be read.
 */
export const findChannel = (id: string) => channels.find((channel) => channel.id === id);
