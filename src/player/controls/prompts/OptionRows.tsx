/*
 * Shows one list of options as a titled radio group, with a tick on each option whose `isChosen`
 * is set.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TickRow, typography } from '#/components';
import { playerTextSizes, scaled } from '../../scaled';
import type { OptionList } from '../useOptionLists';

export function OptionRows({ title, options, onChosen }: OptionList & { onChosen?: () => void }) {
  return (
    <View role="radiogroup" aria-label={title}>
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {options.map(({ key, label, isChosen, choose }) => (
        <TickRow
          key={key}
          label={label}
          ticked={isChosen}
          onPress={() => {
            // The choice is applied before `onChosen` runs, so a caller may close the panel there.
            // Without `onChosen` the list just stays open.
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
    ...typography.title,
    paddingTop: scaled(16),
    paddingBottom: scaled(6),
    paddingHorizontal: scaled(16),
    fontSize: playerTextSizes.heading,
  },
});
