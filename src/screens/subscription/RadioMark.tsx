/*
 * Draws the round mark of a radio row, filled and ticked when chosen. It takes no presses itself;
 * the row does.
 */
import { StyleSheet, View } from 'react-native';
import { COLORS, colors, Icon, normalize } from '#/components';

/** Screen readers get the state from `aria-checked` of the row around this mark. */
export function RadioMark({ isChosen }: { isChosen: boolean }) {
  return (
    <View style={[styles.mark, isChosen && styles.chosen]}>
      {isChosen && <Icon name="Check" size={normalize(16)} color={colors.textOnLight} />}
    </View>
  );
}

/**
 * Half of this is the border radius, which turns the square into a circle.
 */
const SIZE = normalize(24);

const styles = StyleSheet.create({
  mark: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: COLORS.COLOR_FFFFFF66,
    borderRadius: SIZE / 2,
  },
  chosen: { borderColor: COLORS.COLOR_1BD8FD, backgroundColor: COLORS.COLOR_1BD8FD },
});
