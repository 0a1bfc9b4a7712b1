/*
 * Renders a description that can be expanded, followed by lists of names while it is open.
 * `TruncatedText` measures the description and reports through `setLong` whether it was cut, which
 * together with the lists decides if the button is needed.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button, normalize, touchArea, typography } from '#/components';
import { useText } from '#/localisation';
import type { ContentMeta } from '#/services/readers/title';
import { TruncatedText } from './TruncatedText';

/**
 * The measured text counts as long above 3.5 line heights, so a fourth line is enough.
 */
const LINES = 3;

/** For example "Cast: Neema Kileo, Jonas Tarimo". */
function KeyValuePair({ title, names = [] }: { title: string; names?: string[] }) {
  // This hook runs before the early return, so the number of hooks stays the same when the list
  // becomes empty or filled.
  const text = useText();
  if (names.length === 0) return null;
  return (
    <Text style={styles.text}>
      <Text style={styles.title}>{text(title)}: </Text>
      {names.join(', ')}
    </Text>
  );
}

/** Shows the first lines of the description. The button "More" shows the rest, and the languages, cast and director. */
export function MoreInfo({
  contentData,
}: {
  contentData: Pick<ContentMeta, 'description' | 'audioLanguages' | 'actor' | 'director'>;
}) {
  const text = useText();
  const [isOpen, setOpen] = useState(false);
  // The measured copy is never truncated, so this stays true while the text is open and the button
  // "less" remains.
  const [isLong, setLong] = useState(false);
  const { description, audioLanguages, actor, director } = contentData;
  // `some` gives a boolean. A bare length of 0 before `&&` would be rendered as a number outside a
  // `Text`.
  const hasMore = isLong || [audioLanguages, actor, director].some((names) => names?.length);
  return (
    <View style={styles.block}>
      {!!description && (
        <TruncatedText
          text={description}
          lines={LINES}
          isOpen={isOpen}
          onMeasure={setLong}
          style={styles.text}
        />
      )}
      {isOpen && (
        <View style={styles.details}>
          <KeyValuePair title="language" names={audioLanguages?.map((code) => text(code))} />
          <KeyValuePair title="cast" names={actor} />
          <KeyValuePair title="director" names={director} />
        </View>
      )}
      {hasMore && (
        <Button aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.button}>
          <Text style={styles.title}>{text(isOpen ? 'less' : 'more')}</Text>
        </Button>
      )}
    </View>
  );
}

/**
 * `TruncatedText` needs the `lineHeight` in `text` to work out the number of lines.
 */
const styles = StyleSheet.create({
  block: { gap: normalize(8) },
  text: typography.paragraph,
  details: { gap: normalize(4) },
  title: typography.label,
  button: { ...touchArea, alignSelf: 'flex-start' },
});
