import { StyleSheet, View } from 'react-native';
import {
  AlertText,
  GradientHeader,
  GradientWrapper,
  Icon,
  LoadFailure,
  normalize,
  typography,
} from '#/components';
import { useText } from '#/localisation';

/** Replaces the page of a film, series or channel that doesn't exist or, with `onRetry`, could not be fetched. */
export function NoDataFound({ onRetry }: { onRetry?: () => void }) {
  const text = useText();
  return (
    <GradientWrapper>
      <GradientHeader />
      <View style={styles.place}>
        {onRetry ? (
          <LoadFailure onRetry={onRetry} />
        ) : (
          <>
            <Icon name="Alert" size={normalize(32)} />
            <AlertText style={styles.text}>{text('content_not_found')}</AlertText>
          </>
        )}
      </View>
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: normalize(12) },
  text: typography.label,
});
