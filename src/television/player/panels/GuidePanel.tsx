import { Loader, LoadFailure } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { usePaidGate } from '#/flows/subscription';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { usePlayer } from '#/player/PlayerContext';
import { useFetched } from '#/services/fetched';
import { getMyBoxEpgByEpoch } from '#/services/guide';
import type { EpgChannel, EpgEvent } from '#/store/records';
import { hourOf } from '#/utils/dates';
import { tellWhenLater } from '../tellWhenLater';
import { BottomPanel } from './BottomPanel';
import { GuideGrid } from './GuideGrid';
import { onAirId } from './guideSchedule';

/** What runs on all channels, below the one that plays. Any of them can take its place. */
export function GuidePanel() {
  const { channelId, closePanel } = usePlayer();
  const navigation = useAppNavigation();
  const gate = usePaidGate({ tvodSource: 'content_detail' });
  const {
    answer: channels,
    hasFailed,
    reload,
  } = useFetched(() => getMyBoxEpgByEpoch(hourOf(Date.now())));

  const open = async (channel: EpgChannel, programme?: EpgEvent) => {
    const { contentId = '' } = channel;
    const isOther = contentId !== channelId;
    const sold = { ...channel, contentId, contentType: V3_CONTENT_TYPE.LIVE };
    // What plays goes on when the other one can't be watched.
    if (isOther && !(await gate.admits(sold))) return;
    tellWhenLater(programme);
    if (isOther) navigation.replace(routeNames.LIVE_DETAILS, { contentId });
    else closePanel();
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
