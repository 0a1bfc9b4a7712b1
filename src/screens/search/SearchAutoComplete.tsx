import { ScrollView, StyleSheet, Text } from 'react-native';
import {
  Button,
  type CallbackData,
  colors,
  FONTS,
  gridInset,
  normalize,
  normalizeFont,
  railParser,
} from '#/components';
import { searchRail } from '#/flows/search/searchRail';
import platformFlags from '#/platform/flags';
import type { RailItem } from '#/services/records/railItem';
import { searchAndSplitString } from '#/utils/text';

/** What the arrow keys have reached is called so. */
export const CURRENT_SUGGESTION = 'current-suggestion';

interface SearchAutoCompleteProps {
  enteredText: string;
  searchSuggestions: RailItem[];
  /** The one that the arrow keys have reached. */
  current?: RailItem;
  onPressItem: (card: CallbackData) => void;
}

/** Titles for what is being written; the part that the viewer need not write any more stands out. */
export function SearchAutoComplete({
  enteredText,
  searchSuggestions,
  current,
  onPressItem,
}: SearchAutoCompleteProps) {
  const isWritten = (piece: string) => piece.toLowerCase() === enteredText.toLowerCase();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" keyboardDismissMode="on-drag">
      {searchSuggestions.map((item) => {
        const { callbackData } = railParser(searchRail, item);
        const pieces = searchAndSplitString(item.title ?? '', enteredText);
        return (
          <Button
            key={`${item.contentType} ${item.id} ${item.title}`}
            focusId={item === current ? CURRENT_SUGGESTION : undefined}
            onPress={() => onPressItem(callbackData)}
            style={[styles.row, item === current && styles.current]}
          >
            <Text numberOfLines={2} style={styles.title}>
              {pieces.map((piece, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: "papa" is cut into two that are alike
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

const rowInset = normalize(8);

const styles = StyleSheet.create({
  row: {
    marginHorizontal: gridInset - rowInset,
    paddingHorizontal: rowInset,
    paddingVertical: normalize(platformFlags.isTab ? 20 : 16),
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  current: { backgroundColor: colors.surface },
  title: {
    color: colors.text,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(18),
  },
  written: { color: colors.textMuted },
});
