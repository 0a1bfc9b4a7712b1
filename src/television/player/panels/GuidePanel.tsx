/*
 * Lets the viewer pick a channel or programme from a guide over the running player. One pager per
 * mount holds the channels, the loading state and the failure; it is refreshed after mounting and
 * grows as the viewer nears the end of the list. A choice of another channel must pass the paid
 * gate before it replaces the live screen, while a choice on the current channel only closes the
 * panel.
 */
import { useEffect, useState } from 'react';
import { Loader, LoadFailure, useNearEnd } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { createGuidePager } from '#/flows/guidePager';
import { usePaidGate } from '#/flows/subscription';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { usePlayer } from '#/player/PlayerContext';
import type { EpgChannel, EpgEvent } from '#/services/readers/channel';
import { hourOf } from '#/utils/dates';
import { tellWhenLater } from '../tellWhenLater';
import { BottomPanel } from './BottomPanel';
import { GuideGrid } from './GuideGrid';
import { onAirId } from './guideSchedule';

export function GuidePanel() {
  const { channelId, closePanel } = usePlayer();
  const navigation = useAppNavigation();
  const gate = usePaidGate({ tvodSource: 'content_detail' });
  const [pager] = useState(() =>
    createGuidePager({ startOf: () => hourOf(Date.now()), selectedId: channelId }),
  );
  const { items: channels, settled, loading, failure } = pager.useValue();
  // A failure counts only while the guide is empty, so channels that have already arrived stay on
  // screen when a later request fails.
  const hasFailed = !!failure && channels.length === 0;
  useEffect(() => void pager.refresh(), [pager]);
  // After a failure, nearing the end of the list requests nothing more.
  const { see } = useNearEnd(channels.length, failure ? undefined : pager.loadMore);

  const open = async (channel: EpgChannel, programme?: EpgEvent) => {
    const { contentId } = channel;
    const isOther = contentId !== channelId;
    const sold = { ...channel, contentType: V3_CONTENT_TYPE.LIVE };
    // If the viewer isn't allowed to watch the other channel, the current channel continues.
    if (isOther && !(await gate.admits(sold))) return;
    // Runs after the gate, so a viewer who is turned away gets no toast.
    tellWhenLater(programme);
    if (isOther) navigation.replace(routeNames.LIVE_DETAILS, { contentId });
    else closePanel();
  };
  return (
    <BottomPanel begin={onAirId(channelId)} isReady={settled} height="55%">
      {hasFailed ? (
        <LoadFailure isBusy={!!loading} onRetry={pager.refresh} />
      ) : settled ? (
        <GuideGrid channels={channels} activeId={channelId} onSee={see} onOpen={open} />
      ) : (
        <Loader overlay={false} />
      )}
    </BottomPanel>
  );
}
