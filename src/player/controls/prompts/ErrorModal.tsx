import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  COLORS,
  FONTS,
  Icon,
  IconButton,
  normalize,
  normalizeFont,
  RoundButton,
} from '#/components';
import { useText } from '#/localisation';
import type { FailurePrompt } from '../../constants';
import { usePlayer } from '../../PlayerContext';

/** Keys of the texts. */
const prompts = {
  ERROR: {
    title: 'server_not_available',
    subTitle: 'server_temporarily_unavailable',
    button: 'retry',
  },
  CONCURRENCY: {
    title: 'playback_restricted',
    subTitle: 'another_profile_streaming',
    button: 'close',
  },
  PLAYBACK_ERROR: {
    title: 'unable_to_play_content',
    subTitle: 'unexpected_error_occurred',
    button: 'close',
  },
  NETWORK_ERROR: {
    title: 'Network Connection Lost',
    subTitle: 'Please check network connection and try again!',
    button: 'close',
  },
};

type ErrorModalProps = { kind: FailurePrompt | 'ERROR'; onClose: () => void };

/** Says why nothing plays. */
export function ErrorModal({ kind, onClose }: ErrorModalProps) {
  const text = useText();
  const { errorCode, isLiveInPortrait: isSmall, onBackPress } = usePlayer();
  const { left } = useSafeAreaInsets();
  const { title, subTitle, button } = prompts[kind];
  return (
    <View role="alert" style={[styles.panel, isSmall && styles.smallPanel]}>
      {!isSmall && (
        <Icon name={kind === 'NETWORK_ERROR' ? 'NoConnection' : 'Alert'} size={normalize(44)} />
      )}
      <Text role="heading" style={[styles.title, isSmall && styles.smallTitle]}>
        {text(title)}
      </Text>
      <Text style={[styles.subTitle, isSmall && styles.smallSubTitle]}>
        {text(subTitle)}
        {kind === 'PLAYBACK_ERROR' && errorCode}
      </Text>
      <RoundButton
        text={text(button)}
        colors={face}
        // The page below goes on being used.
        preferredFocus={!isSmall}
        onPress={onClose}
        style={styles.button}
      />
      {/* Closing tries again, which would hold a viewer here for as long as the connection is away. */}
      {kind === 'NETWORK_ERROR' && !isSmall && (
        <IconButton
          icon="BackArrow"
          label={text('back')}
          onPress={onBackPress}
          style={[styles.back, { left: left + normalize(20) }]}
        />
      )}
    </View>
  );
}

const face = [COLORS.COLOR_FFFFFF33, COLORS.COLOR_FFFFFF33] as const;

const styles = StyleSheet.create({
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(12),
    padding: normalize(24),
    backgroundColor: COLORS.COLOR_000000,
  },
  /** Above the page of a channel. */
  smallPanel: { gap: normalize(8), padding: normalize(8) },
  title: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(24),
    textAlign: 'center',
  },
  smallTitle: { fontSize: normalizeFont(19) },
  subTitle: {
    maxWidth: normalize(460),
    color: COLORS.COLOR_FFFFFFCC,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(17),
    lineHeight: normalizeFont(25),
    textAlign: 'center',
  },
  smallSubTitle: { fontSize: normalizeFont(15), lineHeight: normalizeFont(21) },
  back: { position: 'absolute', top: normalize(16) },
  button: { width: normalize(220), marginTop: normalize(8) },
});
