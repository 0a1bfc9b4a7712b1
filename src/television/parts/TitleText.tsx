/*
 * Shows the title of a film or programme in large type, with a line of facts and the rating below
 * it. Missing facts are dropped before the separators are placed.
 */
import { Fragment } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { COLORS, colors, FONTS, normalize, normalizeHeight, typography } from '#/components';
import { textSizes } from './sizes';

type TitleTextProps = {
  title?: string;
  /** For example genres, running time and year. */
  facts: (string | number | false | undefined)[];
  /**
   * Follows the facts in a box of its own, without a bar before it.
   */
  rating?: string;
};

/**
 * Bars stand only between facts that remain: 'Drama', undefined and 2020 give two texts with one
 * bar. An empty string or 0 is dropped too. The text of a fact is its React key, so the facts must
 * differ from each other.
 */
export const TitleText = ({ title, facts, rating }: TitleTextProps) => (
  <>
    <Text role="heading" numberOfLines={2} style={styles.title}>
      {title?.trim()}
    </Text>
    <View style={styles.facts}>
      {facts.filter(Boolean).map((fact, index) => (
        <Fragment key={`${fact}`}>
          {index > 0 && <View style={styles.bar} />}
          <Text style={styles.fact}>{fact}</Text>
        </Fragment>
      ))}
      {!!rating && <Text style={[styles.fact, styles.rating]}>{rating}</Text>}
    </View>
  </>
);

const styles = StyleSheet.create({
  title: { ...typography.title, fontSize: textSizes.hero },
  facts: { flexDirection: 'row', alignItems: 'center', gap: normalize(14) },
  fact: {
    ...typography.label,
    color: COLORS.COLOR_FFFFFFE6,
  },
  bar: { width: normalize(2), height: normalizeHeight(22), backgroundColor: COLORS.COLOR_FFFFFF66 },
  rating: {
    paddingHorizontal: normalize(10),
    borderRadius: normalize(4),
    backgroundColor: colors.surfaceHigh,
    fontFamily: FONTS.ROBOTO_BOLD,
  },
});
