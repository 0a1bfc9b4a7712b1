import { StyleSheet, Text, View } from 'react-native';
import { COLORS, FONTS, TickRow } from '#/components';
import { scaled, scaledFont } from '../../scaled';
import type { OptionList } from '../useOptionLists';

/** A list to choose one entry from, below its name. */
export function OptionRows({ title, options, onChosen }: OptionList & { onChosen?: () => void }) {
  return (
    <View role="radiogroup" aria-label={title}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {options.map(({ key, label, isChosen, choose }) => (
        <TickRow
          key={key}
          label={label}
          ticked={isChosen}
          onPress={() => {
            choose();
            onChosen?.();
          }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    paddingTop: scaled(16),
    paddingBottom: scaled(6),
    paddingHorizontal: scaled(16),
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: scaledFont(20),
  },
});
