import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/components';
import { useText } from '#/localisation';
import { enterWholeScreen, leaveWholeScreen, useWholeScreen } from '#/platform/wholeScreen';
import { useField } from '#/utils/observableRecord';
import { useOtherScreen } from '../casting/useOtherScreen';
import { usePlayer } from '../PlayerContext';
import { ICON, scaled } from '../scaled';
import { TitleInfo } from './TitleInfo';

/** `children` are further buttons, shown before the buttons for picture size and full screen. */
export function TopSection({ children }: { children?: ReactNode }) {
  const text = useText();
  const player = usePlayer();
  const { control$, metaData, channelName, playerFeatureConfig: features } = player;
  const isWhole = useField(control$, 'resizeMode') === 'contain';
  const isElsewhere = !!useOtherScreen();

  // The full-screen button switches a live channel between full screen and its page. Films and episodes already fill
  // the app, so for them the button switches the browser's full screen.
  const isLive = player.videoType === 'live';
  const hasWholeScreen = useWholeScreen();
  const isLarge = useField(control$, 'fullScreen');
  const isFullScreen = isLive ? isLarge : hasWholeScreen;
  const canToggle = isLive || hasWholeScreen !== undefined;

  function toggleFullScreen() {
    if (isFullScreen) leaveWholeScreen();
    else enterWholeScreen();
    if (isLive) control$.toggle('fullScreen');
  }

  return (
    <View style={styles.bar}>
      {features.backButtonEnabled && (
        <IconButton
          size={ICON}
          icon="BackArrow"
          label={text('back')}
          onPress={player.onBackPress}
        />
      )}
      <View style={styles.title}>
        {features.titleInfoEnabled && <TitleInfo metaData={metaData} channelName={channelName} />}
      </View>
      {children}
      {features.pinchZoomEnabled && !isElsewhere && (
        <IconButton
          size={ICON}
          icon={isWhole ? 'Fill' : 'Fit'}
          label={text(isWhole ? 'fill_screen' : 'fit_picture')}
          onPress={() => control$.set('resizeMode', isWhole ? 'cover' : 'contain')}
        />
      )}
      {canToggle && (
        <IconButton
          size={ICON}
          icon={isFullScreen ? 'Collapse' : 'Expand'}
          label={text(isFullScreen ? 'leave_full_screen' : 'full_screen')}
          onPress={toggleFullScreen}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    // `MiddleSection` fills the whole player and would otherwise catch the touches on this bar.
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: scaled(16),
    paddingTop: scaled(16),
    paddingHorizontal: scaled(20),
  },
  title: { flex: 1 },
});
