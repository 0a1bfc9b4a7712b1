/*
 * Shows a heading and a wrapping group of buttons, one for each search term, and reports the
 * pressed term to the caller. The search page uses it for both suggestions and history.
 */
import { StyleSheet, Text } from 'react-native';
import { FONTS, normalize, normalizeHeight, typography } from '#/components';
import { TvButton } from '#/components/television';
import { FocusGroup } from '#/platform/focus/remote';
import { edge, textSizes } from '../parts/sizes';

type KeywordsProps = { title: string; terms?: string[]; onPress: (term: string) => void };

export function Keywords({ title, terms = [], onPress }: KeywordsProps) {
  // `terms` is undefined while suggestions are missing and then defaults to an empty list.
  // Returning here keeps a heading from standing alone. Further down, a `Set` removes repeated
  // terms, since each term is also a React key: a, b, a gives a, b.
  if (terms.length === 0) return null;
  return (
    <>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <FocusGroup remember style={styles.terms}>
        {[...new Set(terms)].map((term) => (
          <TvButton
            key={term}
            buttonText={term}
            onPress={() => onPress(term)}
            style={styles.term}
            textStyle={styles.text}
          />
        ))}
      </FocusGroup>
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    ...typography.label,
    marginTop: normalizeHeight(36),
    marginBottom: normalizeHeight(20),
    fontSize: textSizes.regular,
  },
  terms: { flexDirection: 'row', flexWrap: 'wrap', gap: normalize(20), marginRight: edge.x },
  term: { minWidth: 0, minHeight: normalize(64), paddingHorizontal: normalize(32) },
  text: { fontFamily: FONTS.ROBOTO_MEDIUM, fontSize: textSizes.small },
});
