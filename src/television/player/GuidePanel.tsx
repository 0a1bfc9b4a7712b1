import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { COLORS, Loader, LoadFailure } from '#/components';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { usePlayer } from '#/player/PlayerContext';
import { useFetched } from '#/services/fetched';
import { getMyBoxEpgByEpoch } from '#/services/guide';
import type { EpgChannel } from '#/store/records';
import { hourOf } from '#/utils/dates';
import { edge } from '../parts/sizes';
import { GuideGrid, onAirId } from './GuideGrid';
import { PanelFrame } from './PanelFrame';
import { useIdleClose } from './useIdleClose';

/** What runs on all channels, below the one that plays. Any of them can take its place. */
export function GuidePanel() {
  const { channelId, closePanel } = usePlayer();
  const navigation = useAppNavigation();
  const {
    answer: channels,
    hasFailed,
    reload,
  } = useFetched(() => getMyBoxEpgByEpoch(hourOf(Date.now())));
  useIdleClose();

  const open = ({ contentId }: EpgChannel) => {
    if (contentId === channelId) closePanel();
    else navigation.replace(routeNames.LIVE_DETAILS, { contentId });
  };
  return (
    <PanelFrame begin={onAirId(channelId)} isReady={!!channels || hasFailed} style={styles.panel}>
      <LinearGradient
        colors={[COLORS.COLOR_00000000, COLORS.COLOR_000000D9, COLORS.COLOR_000000]}
        locations={[0, 0.2, 1]}
        style={StyleSheet.absoluteFill}
      />
      {channels ? (
        <GuideGrid channels={channels} activeId={channelId} onOpen={open} />
      ) : hasFailed ? (
        <LoadFailure onRetry={reload} />
      ) : (
        <Loader isPlayer overlay={false} />
      )}
    </PanelFrame>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: '55%',
    justifyContent: 'flex-end',
    paddingHorizontal: edge.x,
    paddingBottom: edge.y,
  },
});
