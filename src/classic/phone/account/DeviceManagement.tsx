/*
 * Lists a fixed set of devices with the time of last use and the user on two lines. The position
 * in `samples` decides what a row ends with: the first has the "Active" badge, the others a
 * sign-out button whose accessibility label includes the device name.
 */
import { StyleSheet, Text } from 'react-native';
import {
  colors,
  FONTS,
  Icon,
  type IconName,
  normalize,
  RoundedButton,
  RowGroup,
  ScrollPage,
  textSizes,
} from '#/components';
import { RowLine } from '#/components/rows/RowLine';

/**
 * Order matters: whichever entry comes first is marked as active. `name` is the React key, so it
 * must differ between entries.
 */
const samples: { icon: IconName; name: string; lastUsed: string; user: string }[] = [
  { icon: 'Computer', name: 'Desktop', lastUsed: '12 January 2024, 10:15 EAT', user: 'Amani' },
  { icon: 'Smartphone', name: 'Phone', lastUsed: '11 January 2024, 21:40 EAT', user: 'Zuri' },
  { icon: 'Television', name: 'Television', lastUsed: '9 January 2024, 19:05 EAT', user: 'Juma' },
  { icon: 'Devices', name: 'Tablet', lastUsed: '2 January 2024, 16:30 EAT', user: 'Neema' },
];

/** Shows sample devices. `ManageDevices` shows the account's real devices. */
export function DeviceManagement() {
  return (
    <ScrollPage title="Device Management">
      <RowGroup>
        {samples.map(({ icon, name, lastUsed, user }, index) => (
          <RowLine
            key={name}
            icon={<Icon name={icon} size={normalize(28)} />}
            label={name}
            value={`${lastUsed}\n${user}`}
          >
            {index === 0 ? (
              <Text style={styles.active}>Active</Text>
            ) : (
              <RoundedButton title="Sign Out" aria-label={`Sign Out: ${name}`} />
            )}
          </RowLine>
        ))}
      </RowGroup>
    </ScrollPage>
  );
}

/**
 * `overflow: 'hidden'` is needed because iOS otherwise paints the background of a `Text` past its
 * rounded corners.
 */
const styles = StyleSheet.create({
  active: {
    paddingVertical: normalize(4),
    paddingHorizontal: normalize(10),
    borderRadius: normalize(4),
    overflow: 'hidden',
    color: colors.textOnLight,
    backgroundColor: colors.success,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.small,
  },
});
