import { channels } from '../catalogue/channels';
import { picture } from '../catalogue/fields';
import { said } from '../platform/languages';
import type { Call } from '../routes';
import { currency, type Pack } from './packs';

/** A pack as the service describes it, in the viewer's language. */
export const packRecord = (
  { id, name, planType, price, count, unit, colour, features, entitlements }: Pack,
  call: Pick<Call, 'headers' | 'origin'>,
) => {
  const aggregateChannels = entitlements.includes('MIVO_LIVE')
    ? channels.map(({ id }) => ({ id, imageUrl: `${call.origin}/${picture('logos', id, 'svg')}` }))
    : [];
  return {
    id,
    buyCode: `BUY-${id}`,
    name,
    planType,
    type: planType,
    currency,
    price,
    packDuration: count,
    packDurationUnit: unit,
    channelCount: aggregateChannels.length,
    aggregateChannels,
    packExts: {
      displayName: name,
      colourCode: colour,
      features: features.map((feature) => said(feature, call)),
    },
  };
};
