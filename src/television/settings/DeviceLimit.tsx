/*
 * Lays out a title, a scrollable list of devices and a row that removes them all. `useDeviceLimit`
 * supplies the devices and both actions. `DeviceLines` draws the rows and calls `remove` with the
 * device of the pressed row.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { normalize, normalizeHeight, typography } from '#/components';
import { GradientPage, TvButton } from '#/components/television';
import { useDeviceLimit } from '#/flows/settings/useDeviceLimit';
import { useText } from '#/localisation';
import { systemMayScroll } from '#/platform/focus/remote';
import { edge } from '../parts/sizes';
import { DeviceLines } from './DeviceLines';

/**
 * Shown when an account is signed in on too many devices. The viewer has to remove one of these devices before this
 * television is signed in.
 */
export function DeviceLimit() {
  const text = useText();
  // The page keeps no copy of the list, so what it shows after a removal depends on what the hook
  // returns next.
  const { devices, remove, removeAll } = useDeviceLimit();
  return (
    <GradientPage>
      <View style={styles.page}>
        <Text role="heading" style={styles.title}>
          {text('device_limit_reached')}
        </Text>
        <ScrollView
          scrollEnabled={systemMayScroll}
          showsVerticalScrollIndicator={false}
          style={styles.devices}
        >
          <DeviceLines devices={devices} onRemove={remove} />
        </ScrollView>
        <View style={styles.all}>
          <Text style={styles.text}>{text('please_remove_device')}</Text>
          <TvButton buttonText={text('remove_all_devices')} onPress={removeAll} />
        </View>
      </View>
    </GradientPage>
  );
}

/**
 * `flexGrow: 0` stops the list from taking all the spare height, so a short list stays in the
 * centre together with the title and the last row. `flexShrink: 1` on the text lets a long
 * sentence wrap beside the button.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    width: normalize(1100),
    justifyContent: 'center',
    gap: normalizeHeight(36),
    paddingVertical: edge.y,
  },
  title: typography.title,
  devices: { flexGrow: 0 },
  all: { flexDirection: 'row', alignItems: 'center', gap: normalize(32) },
  text: {
    ...typography.body,
    flexShrink: 1,
  },
});
