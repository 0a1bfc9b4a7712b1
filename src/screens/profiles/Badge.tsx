/*
 * Draws a round icon over the lower edge of its parent. Being absolute, it takes no room there,
 * and the negative `bottom` makes it overhang.
 */
import { StyleSheet, View } from 'react-native';
import { COLORS, Icon, type IconName, normalize } from '#/components';

export function Badge({ icon, color = COLORS.COLOR_101823 }: { icon: IconName; color?: string }) {
  return (
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Icon name={icon} size={normalize(16)} />
    </View>
  );
}

/**
 * Half of this is the radius, which gives a circle.
 */
const badgeSize = normalize(30);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    bottom: -normalize(6),
    alignSelf: 'center',
    width: badgeSize,
    height: badgeSize,
    borderRadius: badgeSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.COLOR_FFFFFF99,
  },
});
