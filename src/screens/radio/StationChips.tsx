/*
 * Shows the stations as a row of chips that scrolls sideways, with the selected one filled and the
 * others outlined and dimmer. It keeps no selection itself: a press passes the station to
 * `onPress`, and the row changes when the parent passes a new `selected`.
 */
import { StyleSheet, Text } from 'react-native';
import { Button, COLORS, colors, FONTS, gridInset, normalize, textSizes } from '#/components';
import platformFlags from '#/platform/flags';
import { SidewaysScroll } from '#/platform/sideways';
import type { RadioStation } from '#/services/radio';

interface StationChipsProps {
  stations: RadioStation[];
  /**
   * Must be an object from `stations`, since the chips compare by identity. An equal copy would
   * leave every chip unselected.
   */
  selected: RadioStation;
  onPress: (station: RadioStation) => void;
}

export function StationChips({ stations, selected, onPress }: StationChipsProps) {
  return (
    <SidewaysScroll style={styles.row} contentContainerStyle={styles.chips}>
      {stations.map((station) => {
        const isSelected = station === selected;
        const color = isSelected ? COLORS.COLOR_FFFFFFE5 : COLORS.COLOR_FFFFFF90;
        return (
          <Button
            key={station.contentId}
            aria-pressed={isSelected}
            onPress={() => onPress(station)}
            style={[styles.chip, !isSelected && styles.quiet]}
          >
            <Text numberOfLines={1} style={[styles.name, { color }]}>
              {station.radioName}
            </Text>
            <Text style={[styles.number, { color }]}>{station.stationNumber}</Text>
          </Button>
        );
      })}
    </SidewaysScroll>
  );
}

/**
 * The least width also sets the shape: 80 gives a least height of 88 and a radius of 40, so the
 * ends are round.
 */
const WIDTH = normalize(platformFlags.isTab ? 104 : 80);

/**
 * `row` neither grows nor shrinks, so it keeps the height of its chips in the page's column.
 * `flexGrow` in `chips` lets a few stations stand centred, while many still scroll.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0, marginVertical: normalize(12) },
  chips: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: normalize(10),
    paddingHorizontal: gridInset,
    paddingVertical: normalize(4),
  },
  chip: {
    minWidth: WIDTH,
    minHeight: WIDTH * 1.1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(4),
    paddingHorizontal: normalize(8),
    borderRadius: WIDTH / 2,
    backgroundColor: colors.surfaceHigh,
  },
  quiet: {
    borderWidth: 2,
    borderColor: colors.lineStrong,
    backgroundColor: COLORS.COLOR_FFFFFF10,
  },
  name: { fontFamily: FONTS.ROBOTO_MEDIUM, fontSize: textSizes.tiny },
  number: { fontFamily: FONTS.ROBOTO_BOLD, fontSize: textSizes.heading },
});
