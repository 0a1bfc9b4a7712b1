import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import { IconButton } from '../buttons/IconButton';
import { normalize } from '../theme/scaling';
import { useTheme } from '../theme/ThemeProvider';
import { colors, FONTS, textSizes } from '../theme/themeTokens';
import { useReturn } from './useReturn';

type GradientHeaderProps = {
  /** A string is centred in the row, any other element is placed beside the back arrow. */
  title?: ReactNode;
  /** Called when the back arrow is pressed, instead of going back. */
  onBackPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Shown at the end of the row, for example a button. */
  children?: ReactNode;
};

/** Televisions show no back arrow, because remotes have a back key. */
export function GradientHeader({ title, onBackPress, style, children }: GradientHeaderProps) {
  const text = useText();
  const navigation = useNavigation();
  const { hasJustReturned, noteReturn } = useReturn();
  const { top } = useSafeAreaInsets();
  const { headingsColor = colors.text } = useTheme();

  const goBack = () => {
    if (hasJustReturned()) return;
    if (!onBackPress) return navigation.goBack();
    noteReturn();
    onBackPress();
  };

  return (
    <View style={[styles.header, { marginTop: top }, style]}>
      {!platformFlags.isTV && <IconButton icon="BackArrow" label={text('back')} onPress={goBack} />}
      {typeof title === 'string' ? (
        <Text role="heading" numberOfLines={1} style={[styles.title, { color: headingsColor }]}>
          {title}
        </Text>
      ) : (
        <View style={styles.beside}>{title}</View>
      )}
      {children}
    </View>
  );
}

const { isTV, isTab, isAndroidTv } = platformFlags;

/** Excludes the status bar above the header. */
export const headerHeight = normalize(isTV ? 148 : isTab ? 64 : 48);

const styles = StyleSheet.create({
  header: {
    height: headerHeight,
    flexDirection: 'row',
    alignItems: isTV ? 'flex-end' : 'center',
    justifyContent: 'space-between',
    paddingHorizontal: normalize(isAndroidTv ? 80 : 16),
  },
  beside: { flex: 1, marginLeft: normalize(16) },
  title: {
    position: 'absolute',
    left: normalize(50),
    right: normalize(50),
    textAlign: 'center',
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: textSizes.heading,
    pointerEvents: 'none',
  },
});
