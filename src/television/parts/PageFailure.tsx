import { StyleSheet, View } from 'react-native';
import { AlertText, LoadFailure, normalize, typography } from '#/components';
import { TvButton } from '#/components/television';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { isRefusal } from '#/services/failures';

/** Shown when the backend doesn't have the film, series or channel that the viewer wanted to open. */
export function NoDataFound() {
  const text = useText();
  const { goBack } = useAppNavigation();
  return (
    <View style={styles.page}>
      <AlertText style={styles.message}>{text('content_not_found')}</AlertText>
      <TvButton buttonText={text('back')} onPress={goBack} />
    </View>
  );
}

type PageFailureProps = { failure: unknown; onRetry: () => void };

/** The backend refuses requests for content that doesn't exist, so trying again wouldn't help. */
export const PageFailure = ({ failure, onRetry }: PageFailureProps) =>
  isRefusal(failure) ? <NoDataFound /> : <LoadFailure isWholePage onRetry={onRetry} />;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: normalize(24) },
  message: typography.body,
});
