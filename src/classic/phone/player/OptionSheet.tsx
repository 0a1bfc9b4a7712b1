/*
 * Full-size sheet over the player that stacks lists of options above a close button. Choosing an
 * option and pressing the button both end in the same `onClose`, so the caller can't tell them
 * apart.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS, normalize, quietFace, RoundButton } from '#/components';
import { useText } from '#/localisation';
import type { OptionList } from '#/player/controls/useOptionLists';
import { useParts } from './parts';

/**
 * Titles must differ within `lists`, because they serve as React keys.
 */
type OptionSheetProps = { lists: OptionList[]; onClose: () => void };

export function OptionSheet({ lists, onClose }: OptionSheetProps) {
  const text = useText();
  const { OptionRows } = useParts();
  // The insets pad the outer view, not the scrolled content, so the close button stays clear of
  // notches and system bars as well.
  const { top, right, bottom, left } = useSafeAreaInsets();
  return (
    <View
      style={[
        styles.sheet,
        { paddingTop: top, paddingRight: right, paddingBottom: bottom, paddingLeft: left },
      ]}
    >
      <ScrollView contentContainerStyle={styles.lists}>
        {lists.map((list) => (
          <OptionRows key={list.title} {...list} onChosen={onClose} />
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
  close: { alignSelf: 'flex-end', width: normalize(140), margin: normalize(16) },
});
