/*
 * Reads packs and rentals, keeping prices as text but durations and counts as numbers.
 */
import type { PackRecord } from '#/store/types';
import { list, number, record, text, texts } from './reading';

const toExtras = record<NonNullable<PackRecord['packExts']>>({
  displayName: text,
  colourCode: text,
  features: texts,
});

/** A pack or rental, either on offer or already bought. */
export const toPack = record<Omit<PackRecord, 'offeredFor'>>({
  id: text,
  buyCode: text,
  name: text,
  planType: text,
  currency: text,
  price: text,
  packDuration: number,
  packDurationUnit: text,
  channelCount: number,
  aggregateChannels: list(record<{ id?: string; imageUrl?: string }>({ id: text, imageUrl: text })),
  // The order matters: a `displayName` in `packExts` replaces the pack's name. `toExtras` omits
  // missing fields, so it can't overwrite the name with undefined.
  packExts: (extras, { name }) => ({ displayName: text(name), ...toExtras(extras) }),
});
