import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/localisation';
import { onConnectionBack } from '#/platform/network';
import { RoundButton } from '../buttons/RoundButton';
import { useOfflineNotice } from '../dialogs/openPlayers';
import { televisionForms } from '../televisionForms';
import { AlertText } from '../texts/AlertText';
import { normalize } from '../theme/scaling';
import { typography } from '../theme/themeTokens';

type LoadFailureProps = {
  onRetry: () => void;
  /** Centres the message on a page that shows nothing else. */
  isWholePage?: boolean;
  /** Shows a spinner in the button during a retry, for pages that show no other loader. */
  isBusy?: boolean;
};

export function LoadFailure({ onRetry, isWholePage = false, isBusy = false }: LoadFailureProps) {
  const text = useText();
  useEffect(() => onConnectionBack(onRetry), [onRetry]);
  const { TvButton } = televisionForms.useValue();
  const isOfflineNoticeOpen = useOfflineNotice();
  // On phones the offline notice is a sheet with its own retry button. The page behind it stays visible, so this
  // message would only repeat the notice.
  if (isOfflineNoticeOpen && !TvButton) return null;
  return (
    <View style={[styles.place, isWholePage && styles.page]}>
      <AlertText style={styles.message}>{text('something_went_wrong')}</AlertText>
      {TvButton ? (
        <TvButton standsIn loading={isBusy} buttonText={text('try_again')} onPress={onRetry} />
      ) : (
        <RoundButton text={text('try_again')} loading={isBusy} onPress={onRetry} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: normalize(24), paddingVertical: normalize(64) },
  page: { flex: 1, justifyContent: 'center' },
  message: {
    ...typography.body,
    textAlign: 'center',
  },
});
