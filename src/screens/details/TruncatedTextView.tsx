/*
 * Shows a text cut to two lines that a press opens and closes, with a word at its end that tells
 * what the press will do.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Button, colors, FONTS, gridInset, normalize } from '#/components';
import { TruncatedText } from '#/components/titlePage';
import { useText } from '#/localisation';
import { episodeText } from './EpisodeRow';

/** A press anywhere on the text, not only on "...more", expands or collapses it. */
export function TruncatedTextView({ text: content }: { text: string }) {
  const text = useText();
  const [isExpanded, setExpanded] = useState(false);
  // Stays false until `TruncatedText` reports through `onMeasure`. Until then, and for a text that
  // fits, the button is disabled, there is no tail, and `aria-expanded` is left out because there
  // is nothing to expand.
  const [isLong, setLong] = useState(false);
  const tail = text(isExpanded ? 'less' : 'more');
  return (
    <Button
      disabled={!isLong}
      aria-expanded={isLong ? isExpanded : undefined}
      onPress={() => setExpanded(!isExpanded)}
      style={styles.block}
    >
      <TruncatedText
        text={content}
        lines={2}
        isOpen={isExpanded}
        onMeasure={setLong}
        style={episodeText}
      />
      {isLong && (
        <Text style={[episodeText, styles.tail, !isExpanded && styles.overLastLine]}>
          ...{tail.toLowerCase()}
        </Text>
      )}
    </Button>
  );
}

/**
 * While collapsed, `overLastLine` lays the tail over the text's last line. Once expanded, the tail
 * follows below the text, so it hides nothing.
 */
const styles = StyleSheet.create({
  block: { marginHorizontal: gridInset, marginBottom: normalize(10) },
  tail: { color: colors.text, fontFamily: FONTS.ROBOTO_BOLD },
  overLastLine: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingLeft: normalize(4),
    // Hides the end of the text's last line behind "...more".
    backgroundColor: colors.background,
  },
});
