import type { ReactNode } from 'react';
import { GradientButton } from '#/components';
import { useAccess, watchPaidElsewhere } from '#/flows/subscription';
import { useText } from '#/localisation';
import type { WantedTitle } from '#/navigation/params';
import { useOneCall } from '#/services/fetching/oneCall';

type WatchOrBuyProps = {
  /** What the viewer wanted to watch when they were asked to pay. */
  wanted?: WantedTitle;
  /** The button that leads to the payment. */
  children: ReactNode;
};

/**
 * Replaces the button below an offer by "Watch Now" once the viewer may watch what they came for: another device has paid
 * for it, or the profile was linked to a pack.
 */
export function WatchOrBuy({ wanted, children }: WatchOrBuyProps) {
  const text = useText();
  const { run, isBusy } = useOneCall();
  if (useAccess(wanted) !== 'play') return children;
  return (
    <GradientButton
      text={text('watch')}
      loading={isBusy}
      onPress={() => run(() => watchPaidElsewhere(wanted))}
    />
  );
}
