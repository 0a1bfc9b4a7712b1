import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  COLORS,
  FONTS,
  normalize,
  normalizeFont,
  quietFace,
  RoundButton,
  TickRow,
} from '#/components';
import { useText } from '#/localisation';
import type { OptionList } from '#/player/controls/useOptionLists';

type OptionSheetProps = { lists: OptionList[]; onClose: () => void };

/** What can be chosen from, over the whole picture. A choice closes it. */
export function OptionSheet({ lists, onClose }: OptionSheetProps) {
  const text = useText();
  const { top, right, bottom, left } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.sheet,
        { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
      ]}
    >
      <ScrollView contentContainerStyle={styles.lists}>
        {lists.map(({ title, options }) => (
          <View key={title} role="radiogroup" aria-label={title}>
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
                  onClose();
                }}
              />
            ))}
          </View>
        ))}
      </ScrollView>
      <RoundButton
        text={text('close')}
        isBordered
        colors={quietFace}
        preferredFocus
        onPress={onClose}
        style={styles.close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: COLORS.COLOR_000000CC },
  lists: { padding: normalize(16) },
  title: {
    paddingHorizontal: normalize(16),
    paddingVertical: normalize(8),
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(20),
  },
  close: { alignSelf: 'flex-end', width: normalize(140), margin: normalize(16) },
});
