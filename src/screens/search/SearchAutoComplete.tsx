/*
 * Lists search suggestions below the field and dims the letters that the viewer has already typed.
 * `searchAndSplitString` cuts each title into pieces, and `isWritten` then picks the style of each
 * piece. Typing, fetching and the arrow keys are handled by the parent, which passes in the text,
 * the suggestions and the `current` one.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import {
  Button,
  type CallbackData,
  colors,
  FONTS,
  gridInset,
  Icon,
  normalize,
  railParser,
  textSizes,
} from '#/components';
import { searchRail } from '#/flows/search/searchRail';
import platformFlags from '#/platform/flags';
import type { RailItem } from '#/services/readers/railItem';
import { searchAndSplitString } from '#/utils/text';

/** The element id of the suggestion that is selected with the arrow keys. */
export const CURRENT_SUGGESTION = 'current-suggestion';

interface SearchAutoCompleteProps {
  enteredText: string;
  searchSuggestions: RailItem[];
  /**
   * Compared by identity, so it must be one of the objects in `searchSuggestions`. Undefined marks
   * no row.
   */
  current?: RailItem;
  onPressItem: (card: CallbackData) => void;
}

/** The part of a suggestion that the viewer hasn't typed yet is highlighted. */
export function SearchAutoComplete({
  enteredText,
  searchSuggestions,
  current,
  onPressItem,
}: SearchAutoCompleteProps) {
  // Ignores case: with "pa" typed, the piece "Pa" of a title counts as written and is dimmed.
  // Other pieces keep the brighter colour of the title around them.
  const isWritten = (piece: string) => piece.toLowerCase() === enteredText.toLowerCase();
  // With "handled", a press on a suggestion works at once while the keyboard is open; by default
  // the first press would just close the keyboard. Dragging the list closes it.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
      {searchSuggestions.map((item) => {
        const { callbackData } = railParser(searchRail, item);
        // A suggestion without a title still gets a row, with empty text.
        const pieces = searchAndSplitString(item.title ?? '', enteredText);
        return (
          <Button
            key={`${item.contentType} ${item.id} ${item.title}`}
            focusId={item === current ? CURRENT_SUGGESTION : undefined}
            onPress={() => onPressItem(callbackData)}
            style={[styles.row, item === current && styles.current]}
          >
            <Icon name="SearchMobile" size={normalize(18)} color={colors.textMuted} />
            <Text numberOfLines={2} style={styles.title}>
              {pieces.map((piece, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: pieces can be equal, as in "papa"
                <Text key={index} style={isWritten(piece) && styles.written}>
                  {piece}
                </Text>
              ))}
            </Text>
          </Button>
        );
      })}
    </ScrollView>
  );
}

/**
 * The row's background reaches this far beyond its content. The margin is smaller by the same
 * amount, so the icon still starts at `gridInset`: with an inset of 16, a margin of 8 and a
 * padding of 8.
 */
const rowInset = normalize(8);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(12),
    marginHorizontal: gridInset - rowInset,
    paddingHorizontal: rowInset,
    paddingVertical: normalize(platformFlags.isTab ? 20 : 16),
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  current: { backgroundColor: colors.surface },
  title: {
    flex: 1,
    color: colors.text,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: textSizes.regular,
  },
  written: { color: colors.textMuted },
});
