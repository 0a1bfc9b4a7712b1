/*
 * Shows the option lists of one kind in a panel at the right edge. `useOptionLists` supplies the
 * lists, and `OptionRows` draws each of them. A press on the area beside the panel or on the close
 * button calls `onClose`.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COLORS, colors, IconButton } from '#/components';
import { Outside } from '#/components/dialogs/Outside';
import { useText } from '#/localisation';
import { ICON, scaled } from '../../scaled';
import { sidePanelWidth } from '../../sidePanel';
import { type OptionPanel, useOptionLists } from '../useOptionLists';
import { OptionRows } from './OptionRows';

type TrackListModalProps = { kind: OptionPanel; onClose: () => void };

/** Stays open after a choice, which is applied at once. */
export function TrackListModal({ kind, onClose }: TrackListModalProps) {
  const text = useText();
  const { top, right, bottom } = useSafeAreaInsets();
  const width = sidePanelWidth(useWindowDimensions().width);
  // `useOptionLists` is a hook although it is called within the JSX, so no early return or
  // condition may come before it.
  return (
    <View style={styles.layer}>
      <Outside onPress={onClose} style={styles.outside} />
      <View style={[styles.panel, { width, paddingTop: top, paddingRight: right }]}>
        <ScrollView contentContainerStyle={{ paddingBottom: bottom + scaled(16) }}>
          {useOptionLists(kind).map((list) => (
            <OptionRows key={list.title} {...list} />
          ))}
        </ScrollView>
        <IconButton
          size={ICON}
          icon="Close"
          label={text('close')}
          preferredFocus
          onPress={onClose}
          style={[styles.close, { top: top + scaled(6), right: right + scaled(10) }]}
        />
      </View>
    </View>
  );
}

/**
 * The outside area takes the width that the panel leaves: in a window 800 wide, a panel of 320
 * leaves 480 to press on.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, flexDirection: 'row' },
  outside: { flex: 1 },
  panel: {
    borderLeftWidth: 1,
    borderLeftColor: colors.lineStrong,
    backgroundColor: COLORS.COLOR_091E38E5,
  },
  close: { position: 'absolute', margin: 0 },
});
