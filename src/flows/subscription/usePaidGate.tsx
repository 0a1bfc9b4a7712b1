import { useCallback, useState } from 'react';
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
import { store } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import type { Access, PaidContent } from '#/utils/access';
import { signInFor } from '../signInFor';
import { findAccess } from './findAccess';
import { type EntryOptions, handleSubscriptionEntryFlow } from './handleSubscriptionEntryFlow';
import { SubscribeModal } from './SubscribeModal';

const isGuest = () => !selectIsSignedIn(store.getState());

interface PaidGateOptions {
  /** The page, as the choice of packs knows it. */
  tvodSource: 'home' | 'content_detail';
  /** Nobody has pressed anything yet: then plans don't open by themselves, not even for what is rented. */
  asksFirst?: boolean;
  /** The viewer wants neither pack nor smart card. */
  onRefuse?: () => void;
}

type Blocked = {
  access: Access;
  title: WantedTitle;
  /** What is bought in place of the title. */
  seasonId?: string;
  askAgain?: EntryOptions['askAgain'];
};

/** Only a viewer's account knows their packs: the page of the title asks again after that. */
const signInForTitle = ({ contentId, contentType }: SoldTitle) =>
  signInFor(
    { page: linkedPage({ contentId, contentType }) },
    contentType === V3_CONTENT_TYPE.LIVE ? 'Live Detail Page' : 'Vod Detail Page',
  );

/** Nobody types the number of a card or a wallet with a remote. */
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
  } else if (isForRent) {
    CommonModal.show({ title: 'rent_now', description: 'rent_elsewhere' });
  } else {
    CommonModal.show({ title: 'in_a_pack', description: 'subscribe_elsewhere' });
  }
}

/** Stands before everything that may have to be paid for. The page draws `sheet` somewhere. */
export function usePaidGate({ tvodSource, asksFirst = false, onRefuse }: PaidGateOptions) {
  const navigation = useAppNavigation();
  const [blocked, setBlocked] = useState<Blocked>();
  const [isOpen, setOpen] = useState(false);
  const [isBusy, setBusy] = useState(false);

  const enter = useCallback(async (entry: SubscriptionEntryParams, options?: EntryOptions) => {
    setBusy(true);
    await handleSubscriptionEntryFlow(entry, options);
    setBusy(false);
  }, []);

  /** Leads on to what the viewer needs first. */
  const ask = useCallback(
    (next: Blocked) => {
      const { access, title, seasonId } = next;
      const isForRent = access === 'buyTitle' || access === 'buySeason';
      if (platformFlags.isTV) {
        askOnTelevision(title, isForRent);
      } else if (!asksFirst && isForRent) {
        const season = seasonId && { contentId: seasonId, contentType: 'SEASON_EPISODE' };
        enter({ tvodSource, returnParams: title, ...season });
      } else {
        setBlocked(next);
        setOpen(true);
      }
    },
    [enter, tvodSource, asksFirst],
  );

  /** Whether the current profile may play a title, or an episode of it. If not, the viewer is asked to pay. */
  async function admits(
    title: PaidContent & SoldTitle,
    episode?: PaidContent & { seasonId?: string; contentId?: string },
  ) {
    try {
      const access = await findAccess(title, episode);
      const { contentId, contentType } = title;
      const { seasonId, contentId: episodeId } = episode ?? {};
      // Who has left the page meanwhile wants something else by now.
      if (access !== 'play' && navigation.isFocused()) {
        ask({
          access,
          title: { contentId, contentType, seasonId, episodeId },
          seasonId: access === 'buySeason' ? seasonId : undefined,
          askAgain: () => findAccess(title, episode),
        });
      }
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
      onOpenSubscription={({ name }) => {
        setOpen(false);
        if (blocked && isGuest()) signInForTitle(blocked.title);
        else {
          const { title, askAgain } = blocked ?? {};
          enter({ name, source: 'playback_restriction', returnParams: title }, { askAgain });
        }
      }}
    />
  );

  return { admits, ask, isBusy, sheet };
}
