import { channels } from '../catalogue/channels';
import { picture } from '../catalogue/fields';
import { said } from '../platform/languages';
import type { Call } from '../routes';
import { currency, type Pack } from './packs';

type Asked = Pick<Call, 'headers' | 'origin'>;

const channelsOf = ({ entitlements }: Pack) => (entitlements.includes('MIVO_LIVE') ? channels : []);

/** The record of a pack that a viewer has. */
export const heldPack = (pack: Pack) => ({
  id: pack.id,
  name: pack.name,
  planType: pack.planType,
  currency,
  price: `${pack.price}`,
  packDurationUnit: pack.unit,
  channelCount: channelsOf(pack).length,
  packExts: { displayName: pack.name, colourCode: pack.colour },
});

/** The record of a pack that can be bought, in the language of the viewer. */
export const offeredPack = (pack: Pack, call: Asked) => {
  const { packExts, ...common } = heldPack(pack);
  return {
    ...common,
    buyCode: `BUY-${pack.id}`,
    packDuration: pack.count,
    aggregateChannels: channelsOf(pack).map(({ id }) => ({
      id,
      imageUrl: `${call.origin}/${picture('logos', id, 'svg')}`,
    })),
    packExts: { ...packExts, features: pack.features.map((feature) => said(feature, call)) },
  };
};
