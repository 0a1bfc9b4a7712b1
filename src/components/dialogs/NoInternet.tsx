/*
 * Shows a dialog layer with a retry button while the device is offline and no player is open. The
 * content comes from `televisionForms` if a notice is set there, otherwise from the bottom sheet
 * below. Pressing retry sends no request here: it sets `isRetrying`, which the notice receives as
 * a prop and a timer resets.
 */
import { BlurView } from 'expo-blur';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '#/localisation';
import { GradientButton } from '../buttons/GradientButton';
import { Icon } from '../icons/Icon';
import { televisionForms } from '../televisionForms';
import { normalize } from '../theme/scaling';
import { COLORS, colors, FONTS, textSizes, typography } from '../theme/themeTokens';
import { ModalLayer } from './ModalLayer';
import { openPlayers } from './openPlayers';

/**
 * In milliseconds.
 */
const RETRY_TIME = 2000;
/**
 * Both ends are equal, so the button gets one even colour instead of a visible gradient.
 */
const retryFace = [COLORS.COLOR_D9D9D933, COLORS.COLOR_D9D9D933] as const;

export type OfflineNoticeProps = { isRetrying: boolean; onRetry: () => void };

/**
 * Despite its name, `isVisible` means that the device is online, so the notice appears while it is false. The notice
 * stays hidden while a player is open, because players show their own message.
 */
export function NoInternet({ isVisible: isOnline }: { isVisible: boolean }) {
  const { NoInternetPage: Notice = NoInternetSheet } = televisionForms.useValue();
  // Decides the animation: the bottom sheet slides in, any other notice fades.
  const isSheet = Notice === NoInternetSheet;
  const isPlayerOpen = openPlayers.useValue() > 0;
  const [isRetrying, setRetrying] = useState(false);
  const text = useText();

  // A second press during the wait changes no state, so it doesn't prolong the wait. The cleanup
  // stops the timer if the component unmounts first.
  useEffect(() => {
    if (!isRetrying) return;
    const timer = setTimeout(() => setRetrying(false), RETRY_TIME);
    return () => clearTimeout(timer);
  }, [isRetrying]);

  // Without `onBack`, `ModalLayer` has nothing to call for the back key or Escape, so the viewer
  // can't dismiss the notice that way.
  return (
    <ModalLayer
      aria-label={text('no_internet_connection')}
      visible={!isOnline && !isPlayerOpen}
      animationType={isSheet ? 'slide' : 'fade'}
    >
      <Notice isRetrying={isRetrying} onRetry={() => setRetrying(true)} />
    </ModalLayer>
  );
}

function NoInternetSheet({ isRetrying, onRetry }: OfflineNoticeProps) {
  const text = useText();
  // The blur comes first so that it is drawn behind the sheet.
  return (
    <View style={styles.layer}>
      <BlurView intensity={5} tint="dark" style={StyleSheet.absoluteFill} />
      <View style={styles.sheet}>
        <Icon name="NoConnection" size={normalize(56)} strokeWidth={1.25} />
        <Text role="heading" style={styles.title}>
          {text('no_internet_connection')}
        </Text>
        <Text style={styles.message}>{text('network_connection_error')}</Text>
        <GradientButton
          text={text('retry')}
          colors={retryFace}
          loading={isRetrying}
          onPress={onRetry}
          style={styles.retry}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', backgroundColor: colors.shade },
  sheet: {
    width: '100%',
    maxWidth: normalize(640),
    alignSelf: 'center',
    minHeight: '35%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(12),
    padding: normalize(20),
    borderTopLeftRadius: normalize(30),
    borderTopRightRadius: normalize(30),
    backgroundColor: COLORS.COLOR_001122,
  },
  title: {
    ...typography.heading,
    textAlign: 'center',
  },
  message: {
    color: COLORS.COLOR_FFFFFF90,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: textSizes.small,
    textAlign: 'center',
  },
  retry: { minWidth: normalize(96), minHeight: normalize(36) },
});
