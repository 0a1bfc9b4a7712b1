import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import { IconButton } from '../buttons/IconButton';
import { normalize, normalizeFont } from '../theme/scaling';
import { useTheme } from '../theme/ThemeProvider';
import { COLORS, FONTS } from '../theme/themeTokens';

type GradientHeaderProps = {
  title?: string;
  /** An action at the other end of the row. */
  children?: ReactNode;
};

/** The top row of a page, clear of the status bar: an arrow that leads back and a title in the middle. */
export function GradientHeader({ title, children }: GradientHeaderProps) {
  const text = useText();
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  const { headingsColor = COLORS.COLOR_FFFFFF } = useTheme();
  return (
    <View style={[styles.header, { marginTop: top }]}>
      <IconButton icon="BackArrow" label={text('back')} onPress={navigation.goBack} />
      {!!title && (
        <Text role="heading" numberOfLines={1} style={[styles.title, { color: headingsColor }]}>
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    height: normalize(platformFlags.isTab ? 64 : 48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: normalize(16),
  },
  title: {
    position: 'absolute',
    left: normalize(50),
    right: normalize(50),
    textAlign: 'center',
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: normalizeFont(platformFlags.isTab ? 20 : 18),
    pointerEvents: 'none',
  },
});
