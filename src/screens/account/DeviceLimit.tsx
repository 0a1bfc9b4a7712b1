/*
 * Explains that the device limit is reached and lets the viewer remove devices one at a time or
 * all at once. The devices and both removals come from `useDeviceLimit`; this component only
 * passes them on to the link and to `DeviceList`. `ManageDevices` shows it in place of the
 * ordinary device page.
 */
import { StyleSheet, Text, View } from 'react-native';
import { AppLogo, colors, normalize, ScrollPage, TextLink, typography } from '#/components';
import { useDeviceLimit } from '#/flows/settings/useDeviceLimit';
import { useText } from '#/localisation';
import { DeviceList } from './DeviceList';

/** Shown at sign-in when the account is in use on too many devices. Removing one of them signs the viewer in. */
export function DeviceLimit() {
  const text = useText();
  const { devices, remove, removeAll } = useDeviceLimit();

  // The page has no title, because the heading below the logo takes that role. An empty list is
  // left out altogether, since `DeviceList` would still draw its row group around nothing.
  return (
    <ScrollPage contentStyle={styles.page}>
      <View style={styles.explanation}>
        <AppLogo style={styles.logo} />
        <Text role="heading" style={styles.heading}>
          {text('device_limit_reached')}
        </Text>
        <Text style={styles.text}>{text('please_remove_device')}</Text>
        <TextLink label={text('remove_all_devices')} color={colors.highlight} onPress={removeAll} />
      </View>
      {devices.length > 0 && <DeviceList devices={devices} onRemove={remove} />}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: normalize(24) },
  explanation: { alignItems: 'center', gap: normalize(8), paddingHorizontal: normalize(24) },
  logo: { width: normalize(120), height: normalize(44) },
  heading: {
    ...typography.title,
    textAlign: 'center',
  },
  text: {
    ...typography.body,
    textAlign: 'center',
  },
});
