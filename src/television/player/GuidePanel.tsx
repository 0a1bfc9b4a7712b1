/*
 * Fetches the guide for the present hour and shows it as a grid in a panel over the player, with a
 * loader before and a retry after a failure. A choice in the grid either closes the panel or swaps
 * the page for that of another channel.
 */
import { Loader, LoadFailure } from '#/components';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { usePlayer } from '#/player/PlayerContext';
import { useFetched } from '#/services/fetched';
import { getMyBoxEpgByEpoch } from '#/services/guide';
import type { EpgChannel, EpgEvent } from '#/store/records';
import { hourOf } from '#/utils/dates';
import { BottomPanel } from './BottomPanel';
import { GuideGrid, onAirId } from './GuideGrid';
import { tellWhenLater } from './tellWhenLater';

/** What runs on all channels, below the one that plays. Any of them can take its place. */
export function GuidePanel() {
  const { channelId, closePanel } = usePlayer();
  const navigation = useAppNavigation();
  const {
    answer: channels,
    hasFailed,
    reload,
  } = useFetched(() => getMyBoxEpgByEpoch(hourOf(Date.now())));

  // `replace` puts the new channel in the place of the old one, so Back doesn't go through the
  // channels that were tried before. The channel that already plays isn't opened again.
  const open = ({ contentId }: EpgChannel, programme?: EpgEvent) => {
    tellWhenLater(programme);
    if (contentId === channelId) closePanel();
    else navigation.replace(routeNames.LIVE_DETAILS, { contentId });
  };
  return (
    <BottomPanel begin={onAirId(channelId)} isReady={!!channels || hasFailed} height="55%">
      {channels ? (
        <GuideGrid channels={channels} activeId={channelId} onOpen={open} />
      ) : hasFailed ? (
        <LoadFailure onRetry={reload} />
      ) : (
        <Loader overlay={false} />
      )}
    </BottomPanel>
  );
}
