/*
 * Draws the title above a rail, with an optional button to see all its items. The height of the
 * row is fixed, so long titles are cut to one line and the text may grow just to a limit.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  colors,
  FONTS,
  gridInset,
  normalize,
  textSizes,
  touchArea,
  typography,
  useTenantTheme,
} from '#/components';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';

type RailHeadingRowProps = {
  title?: string;
  /** Opens all items of the rail. Without it the row has no "View all" button. */
  onMoreClick?: () => void;
};

/** Fixed, whatever the length of the title, because the list needs the height of each rail in advance. */
export const HEADING_HEIGHT = normalize(platformFlags.isTab ? 58 : 50);

/**
 * The button's label includes the rail's title, because several "View all" buttons on a page would
 * sound alike in a screen reader.
 */
export function RailHeadingRow({ title = '', onMoreClick }: RailHeadingRowProps) {
  const text = useText();
  // Without a tenant colour the style stays at `colors.textSoft`.
  const { primaryColor } = useTenantTheme();
  return (
    <View style={styles.row}>
      <Text
        role="heading"
        aria-level={2}
        numberOfLines={1}
        maxFontSizeMultiplier={1.3}
        style={styles.title}
      >
        {title}
      </Text>
      {onMoreClick && (
        <Button
          aria-label={`${text('view_all')}: ${title}`}
          onPress={onMoreClick}
          style={touchArea}
        >
          <Text
            maxFontSizeMultiplier={1.3}
            style={[styles.more, !!primaryColor && { color: primaryColor }]}
          >
            {text('view_all')}
          </Text>
        </Button>
      )}
    </View>
  );
}

/**
 * Title and button share a line height so that their texts line up at the bottom. At the largest
 * text scale, 1.3, a line of 26 units grows to about 34, which with the 10 units of padding still
 * fits into the 50 of a phone.
 */
const styles = StyleSheet.create({
  row: {
    height: HEADING_HEIGHT,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: normalize(12),
    paddingHorizontal: gridInset,
    paddingBottom: normalize(10),
  },
  title: {
    ...typography.heading,
    flexShrink: 1,
    lineHeight: normalize(26),
  },
  more: {
    color: colors.textSoft,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.small,
    lineHeight: normalize(26),
  },
});
