/*
 * Decides whether the channel's player is mounted, and shows the channel's picture when it isn't.
 * Each time the page gets the focus, `ask` checks admission and loads the player's code, then
 * stores the result in `Player`: a component, or null for a refusal or a failure. The player needs
 * both a component and the focus, so it is unmounted when the viewer goes to another page. After
 * null, a play button lets the viewer ask again.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button, COLORS, colors, failureToast, Icon, normalize } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { usePaidGate } from '#/flows/subscription';
import { useText } from '#/localisation';
import type { LivePlayer } from '#/player/players';
import { useLatest } from '#/services/fetching/latest';
import type { EpgEvent } from '#/services/readers/channel';
import { getFullImagePath } from '#/store/images';
import type { OpenedChannel } from './useChannel';

interface ChannelVideoProps {
  channel: OpenedChannel['channel'];
  /** The programme on air. */
  programme?: EpgEvent;
  onFullScreenChange: (isFullScreen: boolean) => void;
}

/** Plays the channel while its page has the focus and the viewer may watch it. Otherwise shows a picture. */
export function ChannelVideo({ channel, programme, onFullScreenChange }: ChannelVideoProps) {
  const text = useText();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const gate = usePaidGate({
    tvodSource: 'content_detail',
    asksFirst: true,
    onRefuse: navigation.goBack,
  });
  const latest = useLatest();
  /** Undefined while the app checks whether the viewer may watch, null if the viewer may not. */
  const [Player, setPlayer] = useState<typeof LivePlayer | null>();

  // Runs on focus and on a press of the play button. The earlier answer stays in `Player` until
  // the new one arrives.
  const ask = () => {
    // `contentType` comes after the spread, so it replaces any content type that the channel
    // itself carries.
    const admission = gate.admits({ ...channel, contentType: V3_CONTENT_TYPE.LIVE });
    // The check and the import run side by side, so neither waits for the other, and a failure of
    // either ends in the second handler. The component is wrapped in a function for `setPlayer`,
    // because React calls a bare function as a state updater instead of storing it.
    latest(Promise.all([admission, import('#/player/players')])).then(
      ([isAdmitted, players]) => setPlayer(() => (isAdmitted ? players.LivePlayer : null)),
      (failure) => {
        failureToast(failure);
        // Null rather than undefined, since only null brings up the play button for another try.
        setPlayer(null);
      },
    );
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks on each focus, as the viewer may have bought a pack meanwhile
  useEffect(() => {
    if (isFocused) ask();
  }, [isFocused]);

  if (Player && isFocused) {
    return (
      <Player
        channel={channel}
        programme={programme}
        onLeave={navigation.goBack}
        onFullScreenChange={onFullScreenChange}
      />
    );
  }
  // While `Player` is undefined, the picture stands without a button, so the viewer can't press
  // play during the first check. Later the button is disabled while the gate is busy, which stops
  // a second press from asking twice.
  return (
    <View style={styles.place}>
      <Image
        source={getFullImagePath(channel.boxCoverImage)}
        accessibilityLabel=""
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      {Player === null && (
        <Button
          aria-label={text('play')}
          aria-busy={gate.isBusy}
          disabled={gate.isBusy}
          onPress={ask}
          style={styles.play}
        >
          {gate.isBusy ? (
            <ActivityIndicator color={colors.text} />
          ) : (
            <Icon name="Play" filled size={normalize(32)} />
          )}
        </Button>
      )}
      {gate.sheet}
    </View>
  );
}

const PLAY = normalize(72);

/**
 * The picture fills the place absolutely, so the centring applies to the button. Half of `PLAY` as
 * the radius makes it a circle.
 */
const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  play: {
    width: PLAY,
    height: PLAY,
    borderRadius: PLAY / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.COLOR_00000080,
  },
});
