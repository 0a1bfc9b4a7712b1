import { useState } from 'react';
import { CommonModal, failureToast } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { linkedPage } from '#/navigation/links';
import {
  type SoldTitle,
  type SubscriptionEntryParams,
  useAppNavigation,
  type WantedTitle,
} from '#/navigation/params';
import platformFlags from '#/platform/flags';
import { fetchSubscribeDetails } from '#/services/subscriptions';
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import type { Access } from '#/utils/access';
import { signInFor } from '../signInFor';
import { findAccess } from './findAccess';
import { handleSubscriptionEntryFlow } from './handleSubscriptionEntryFlow';
import { SubscribeModal } from './SubscribeModal';

const isGuest = () => !selectIsSignedIn(store.getState());

interface PaidGateOptions {
  /** The name of the page in requests for packs. */
  tvodSource: 'home' | 'content_detail';
  /** For videos that start by themselves: asks the viewer before the page for renting the film opens. */
  asksFirst?: boolean;
  /** Called when the viewer closes `SubscribeModal` without choosing a pack or a smart card. */
  onRefuse?: () => void;
}

/** Leaves out everything else that callers know about the title, because orders are kept in the device's storage. */
const toWanted = ({ contentId, contentType, offers, episode }: WantedTitle): WantedTitle => ({
  contentId,
  contentType,
  offers,
  episode: episode && {
    contentId: episode.contentId,
    seasonId: episode.seasonId,
    seasonNumber: episode.seasonNumber,
    episodeNumber: episode.episodeNumber,
    offers: episode.offers,
  },
});

/** After signing in, the viewer returns to the page of the film or series, which checks their packs. */
const signInForTitle = ({ contentId, contentType }: SoldTitle) =>
  signInFor(
    { page: linkedPage({ contentId, contentType }) },
    contentType === V3_CONTENT_TYPE.LIVE ? 'Live Detail Page' : 'Vod Detail Page',
  );

/**
 * Televisions have no payment pages, because card numbers are hard to type with a remote. The viewer is told to pay on
 * another device.
 */
function askOnTelevision(title: SoldTitle, isForRent: boolean) {
  if (isGuest()) {
    CommonModal.show({
      title: 'in_a_pack',
      description: 'login_to_unlock',
      confirmButtonText: 'sign_in',
      onPressConfirm: () => {
        CommonModal.hide();
        signInForTitle(title);
      },
      closeButtonText: 'close',
    });
  } else {
    CommonModal.show({
      ...(isForRent
        ? { title: 'rent_now', description: 'rent_elsewhere' }
        : { title: 'in_a_pack', description: 'subscribe_elsewhere' }),
      onPressClose: () => {
        CommonModal.hide();
        // If the viewer has paid on a phone in the meantime, the page behind this message then offers to play.
        fetchSubscribeDetails().catch(() => {});
      },
    });
  }
}

/**
 * Checks whether the viewer may play something. If not, asks them to sign in or pay. Pages have to render `sheet`, the
 * dialog that asks them.
 */
export function usePaidGate({ tvodSource, asksFirst = false, onRefuse }: PaidGateOptions) {
  const navigation = useAppNavigation();
  const [blocked, setBlocked] = useState<{ title: WantedTitle; access: Access }>();
  const [isOpen, setOpen] = useState(false);
  const [isBusy, setBusy] = useState(false);

  async function enter(entry: SubscriptionEntryParams) {
    setBusy(true);
    await handleSubscriptionEntryFlow(entry);
    setBusy(false);
  }

  function ask(title: WantedTitle, access: Access) {
    const isForRent = access === 'buyTitle' || access === 'buySeason';
    if (platformFlags.isTV) {
      askOnTelevision(title, isForRent);
    } else if (!asksFirst && isForRent) {
      const seasonId = access === 'buySeason' && title.episode?.seasonId;
      const season = seasonId && { contentId: seasonId, contentType: 'SEASON_EPISODE' };
      enter({ tvodSource, returnParams: title, ...season });
    } else {
      setBlocked({ title, access });
      setOpen(true);
    }
  }

  /** Resolves with false if the current profile may not play the title. The viewer is then asked to pay. */
  async function admits(title: WantedTitle) {
    try {
      const access = await findAccess(title);
      if (access !== 'play' && navigation.isFocused()) ask(toWanted(title), access);
      return access === 'play';
    } catch (failure) {
      failureToast(failure);
      return false;
    }
  }

  const sheet = (
    <SubscribeModal
      visible={isOpen}
      isUpgrade={blocked?.access === 'upgrade'}
      onClose={() => {
        setOpen(false);
        onRefuse?.();
      }}
      onOpenSubscription={({ addsSmartCard }) => {
        setOpen(false);
        if (blocked && isGuest()) signInForTitle(blocked.title);
        else enter({ addsSmartCard, source: 'playback_restriction', returnParams: blocked?.title });
      }}
    />
  );

  return { admits, isBusy, sheet };
}
