/*
 * Fills the player with the prompt for a playback failure. The kind picks the texts from
 * `failureTexts`, the icon and the buttons: CONCURRENCY can just be closed, the other kinds can be
 * retried, and PLAYBACK_ERROR can also show an error code and lead to the TROUBLESHOOT panel. The
 * player's `control$` says whether a retry is under way, which the main button shows as loading. A
 * live channel in portrait gets a smaller layout without the icon, the report button and the back
 * arrow.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS, colors, Icon, IconButton, RoundButton, typography } from '#/components';
import { useText } from '#/localisation';
import { useField } from '#/utils/observableRecord';
import type { FailurePrompt } from '../../constants';
import { usePlayer } from '../../PlayerContext';
import { ICON, playerTextSizes, scaled } from '../../scaled';
import { failureTexts } from './failureTexts';

export function ErrorModal({ kind }: { kind: FailurePrompt }) {
  const text = useText();
  const player = usePlayer();
  const { control$, errorCode, isLiveInPortrait: isSmall, onBackPress } = player;
  const isRetrying = useField(control$, 'isRetrying');
  const { left } = useSafeAreaInsets();
  const { title, subTitle } = failureTexts[kind];
  // A retry is not offered for this kind: the main button reads "close" and calls `onBackPress`,
  // so the back arrow, which does the same, is left out.
  const isFinal = kind === 'CONCURRENCY';
  // The error code needs this kind and a non-empty `errorCode`; otherwise its line is not
  // rendered.
  const isUnclear = kind === 'PLAYBACK_ERROR';
  return (
    <View role="alert" style={[styles.panel, isSmall && styles.smallPanel]}>
      {!isSmall && (
        <Icon name={kind === 'NETWORK_ERROR' ? 'NoConnection' : 'Alert'} size={scaled(44)} />
      )}
      <Text role="heading" style={[styles.title, isSmall && styles.smallTitle]}>
        {text(title)}
      </Text>
      <Text style={[styles.subTitle, isSmall && styles.smallSubTitle]}>{text(subTitle)}</Text>
      {isUnclear && !!errorCode && (
        <Text style={styles.code}>{`${text('error_code')} ${errorCode}`}</Text>
      )}
      <View style={styles.buttons}>
        <RoundButton
          text={text(isFinal ? 'close' : 'retry')}
          colors={face}
          loading={isRetrying}
          // A player within a page must not take the focus from the rest of that page.
          preferredFocus={!isSmall}
          onPress={isFinal ? onBackPress : player.tryAgain}
          style={styles.button}
        />
        {isUnclear && !isSmall && (
          <RoundButton
            text={text('report_issue')}
            colors={face}
            onPress={() => player.openPanel('TROUBLESHOOT')}
            style={styles.button}
          />
        )}
      </View>
      {!isFinal && !isSmall && (
        <IconButton
          size={ICON}
          icon="BackArrow"
          label={text('back')}
          onPress={onBackPress}
          style={[styles.back, { left: left + scaled(20) }]}
        />
      )}
    </View>
  );
}

/**
 * Kept outside the component so that each render passes the same array. `as const` makes it a
 * tuple of two colours.
 */
const face = [COLORS.COLOR_FFFFFF33, COLORS.COLOR_FFFFFF33] as const;

/**
 * The small styles stand after the normal ones in the style arrays, so they win where both set a
 * property: the gap of the panel becomes 8 instead of 12, while the centring stays.
 */
const styles = StyleSheet.create({
  panel: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaled(12),
    padding: scaled(24),
    backgroundColor: colors.background,
  },
  /** For a live channel that plays within its page. */
  smallPanel: { gap: scaled(8), paddingVertical: scaled(8) },
  title: {
    ...typography.title,
    fontSize: playerTextSizes.title,
    textAlign: 'center',
  },
  smallTitle: { fontSize: playerTextSizes.heading },
  subTitle: {
    ...typography.body,
    maxWidth: scaled(460),
    fontSize: playerTextSizes.regular,
    lineHeight: playerTextSizes.regular * 1.5,
    textAlign: 'center',
  },
  smallSubTitle: { fontSize: playerTextSizes.small, lineHeight: playerTextSizes.small * 1.5 },
  code: {
    ...typography.hint,
    fontSize: playerTextSizes.small,
  },
  back: { position: 'absolute', top: scaled(16) },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: scaled(12),
    marginTop: scaled(8),
  },
  button: { width: scaled(200) },
});
