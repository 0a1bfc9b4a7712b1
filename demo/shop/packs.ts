import type { Title } from '../catalogue/titles';

export type Pack = {
  id: string;
  name: string;
  /** "TVOD" is the rental of a single title. */
  planType: 'SVOD' | 'TVOD' | 'DTH';
  price: number;
  /** The duration: `count` times `unit`. */
  count: number;
  unit: 'DAY' | 'WEEK' | 'MONTH' | 'QUARTERLY' | 'YEAR';
  colour: string;
  features: string[];
  /** Titles and channels require one of these. */
  entitlements: string[];
};

export const currency = 'TZS';

/** The fields that packs with different durations have in common. */
type Kind = Omit<Pack, 'id' | 'price' | 'count' | 'unit'>;

const everything: Kind = {
  planType: 'SVOD',
  name: 'Mivo Plus',
  colour: '#FFB400',
  features: ['All films and series', 'Every channel', 'Phones, tablets and TV'],
  entitlements: ['MIVO_PLUS', 'MIVO_LIVE'],
};

const channelsOnly: Kind = {
  planType: 'SVOD',
  name: 'Mivo Live',
  colour: '#60D7FB',
  features: ['Every channel', 'Phones and tablets'],
  entitlements: ['MIVO_LIVE'],
};

const pack = (kind: Kind, unit: Pack['unit'], price: number): Pack => ({
  ...kind,
  id: `${kind.name} ${unit}`.toLowerCase().replaceAll(' ', '-'),
  price,
  count: 1,
  unit,
});

/** Packs with every title and channel. */
export const fullPacks = [
  pack(everything, 'MONTH', 9_000),
  pack(everything, 'WEEK', 3_000),
  pack(everything, 'YEAR', 90_000),
];

export const packs = [
  ...fullPacks.slice(0, 1),
  pack(channelsOnly, 'MONTH', 4_000),
  ...fullPacks.slice(1),
];

/** The pack that belongs to a smart card of the satellite service. */
export const satellitePack: Pack = {
  ...pack(everything, 'MONTH', 12_000),
  id: 'coast-basic',
  name: 'Coast Basic',
  planType: 'DTH',
  colour: '#1BD8FD',
};

const rental = (id: string, name: string): Pack => ({
  id: `rent-${id}`,
  name,
  planType: 'TVOD',
  price: 2_500,
  count: 2,
  unit: 'DAY',
  colour: '#C9D0E7',
  features: ['Watch it as often as you like'],
  entitlements: [`RENT_${id}`],
});

/** Returns what can be rented: a film, or the seasons of a series. */
export const rentalsOf = ({ id, title, seasons }: Title) =>
  seasons?.map(({ number }) => rental(`${id}-s${number}`, `${title}: Season ${number}`)) ?? [
    rental(id, title),
  ];

const unitNames = { DAY: 'Day', WEEK: 'Week', MONTH: 'Month', QUARTERLY: 'Quarter', YEAR: 'Year' };

/** Returns a text like "1 Month" or "2 Days". */
export const durationText = ({ count, unit }: Pack) =>
  `${count} ${unitNames[unit]}${count > 1 ? 's' : ''}`;

const daysOf = { DAY: 1, WEEK: 7, MONTH: 30, QUARTERLY: 91, YEAR: 365 };

export const runningTime = ({ count, unit }: Pack) => count * daysOf[unit] * 86_400_000;
