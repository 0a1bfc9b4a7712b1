import { StyleSheet, View } from 'react-native';
import { IconButton, normalize } from '#/components';
import { useText } from '#/localisation';
import { useField } from '#/utils/observableRecord';
import { usePlayer } from '../PlayerContext';
import { TitleInfo } from './TitleInfo';

/** The top bar: back, what plays, and how its picture fills the screen. */
export function TopSection() {
  const text = useText();
  const player = usePlayer();
  const { control$, metaData, channelName, playerFeatureConfig: features } = player;
  const isWhole = useField(control$, 'resizeMode') === 'contain';

  const toggleFullScreen = () => control$.toggle('fullScreen');

  return (
    <View style={styles.bar}>
      {features.backButtonEnabled && (
        <IconButton icon="BackArrow" label={text('back')} onPress={player.onBackPress} />
      )}
      <View style={styles.title}>
        {features.titleInfoEnabled && <TitleInfo metaData={metaData} channelName={channelName} />}
      </View>
      {features.pinchZoomEnabled && (
        <IconButton
          icon={isWhole ? 'Expand' : 'Collapse'}
          label={text(isWhole ? 'fill_screen' : 'fit_picture')}
          onPress={() => control$.set('resizeMode', isWhole ? 'cover' : 'contain')}
        />
      )}
      {features.fullscreenEnabled && (
        <IconButton icon="Expand" label={text('full_screen')} onPress={toggleFullScreen} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    // The middle section reaches up here.
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: normalize(16),
    paddingTop: normalize(16),
    paddingHorizontal: normalize(20),
  },
  title: { flex: 1 },
});
