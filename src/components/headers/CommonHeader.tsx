import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import platformFlags from '#/platform/flags';
import { useAppSelector } from '#/store';
import { selectMenu } from '#/store/selectors';
import { Button } from '../buttons/Button';
import { AppLogo } from '../pictures/AppLogo';
import { normalize, normalizeHeight } from '../theme/scaling';

/**
 * On touch screens a press on the logo opens the home page. The home page gets its tabs from the menu, so the logo is
 * disabled until the menu has loaded.
 */
export function CommonHeader({ style }: { style?: StyleProp<ViewStyle> }) {
  const hasMenu = useAppSelector(selectMenu).length > 0;
  const logo = <AppLogo style={styles.logo} />;
  if (platformFlags.isTV) return <View style={[styles.row, styles.tvRow, style]}>{logo}</View>;
  return (
    <Button
      activeOpacity={0.8}
      disabled={!hasMenu}
      onPress={() => ResetStack(routeNames.HOME_SCREEN)}
      style={[styles.row, style]}
    >
      {logo}
    </Button>
  );
}

const isPhone = !platformFlags.isTV && !platformFlags.isTab;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  tvRow: { justifyContent: 'space-between' },
  logo: {
    width: normalize(isPhone ? 200 : 300),
    height: normalizeHeight(isPhone ? 34 : 52),
  },
});
