import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  AppLogo,
  COLORS,
  FONTS,
  normalize,
  normalizeFont,
  ScrollPage,
  TextLink,
} from '#/components';
import { confirmRemoval } from '#/flows/settings/confirmRemoval';
import { useText } from '#/localisation';
import { heldSignIn, holdSignIn } from '#/services/deviceLimit';
import { removeAllDeviceOnPreLogin, removeDeviceOnPreLogin } from '#/services/devices';
import type { SessionRecord } from '#/store/records';
import { DeviceList } from './DeviceList';

/** Makes room for this device on an account that is in use on too many; that signs the viewer in. */
export function DeviceLimit() {
  const text = useText();
  const [held] = useState(heldSignIn);
  useEffect(() => () => holdSignIn(), []);
  const devices = held?.deviceList?.data ?? [];

  if (!held || devices.length === 0) return <ScrollPage title={text('manage_devices')} />;

  const signInBy = (removal: (accessToken: string) => Promise<SessionRecord>) => async () =>
    held.onSignedIn(await removal(held.accessToken));

  return (
    <ScrollPage contentStyle={styles.page}>
      <View style={styles.explanation}>
        <AppLogo style={styles.logo} />
        <Text role="heading" style={styles.heading}>
          {text('device_limit_reached')}
        </Text>
        <Text style={styles.text}>{text('please_remove_device')}</Text>
        <TextLink
          label={text('remove_all_devices')}
          color={COLORS.COLOR_60D7FB}
          onPress={() => confirmRemoval(text('all_devices'), signInBy(removeAllDeviceOnPreLogin))}
        />
      </View>
      <DeviceList
        devices={devices}
        onRemove={(device) =>
          confirmRemoval(
            device.device_name ?? '',
            signInBy((accessToken) => removeDeviceOnPreLogin(device, accessToken)),
          )
        }
      />
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: normalize(24) },
  explanation: { alignItems: 'center', gap: normalize(8), paddingHorizontal: normalize(24) },
  logo: { width: normalize(120), height: normalize(44) },
  heading: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: normalizeFont(24),
    textAlign: 'center',
  },
  text: {
    color: COLORS.COLOR_FFFFFFCC,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(17),
    textAlign: 'center',
  },
});
