/*
 * Builds a page from a gradient, a header that stays in place and content that scrolls below it.
 * The loader is drawn after the scroll view and therefore lies on top of it, while the header
 * remains outside and can still be pressed.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GradientHeader } from '../headers/GradientHeader';
import { Loader } from '../loading/Loader';
import { listColumn } from '../theme/measures';
import { normalize } from '../theme/scaling';
import { colors } from '../theme/themeTokens';
import { GradientWrapper } from './GradientWrapper';

type ScrollPageProps = {
  title?: string;
  /** Called when the back arrow is pressed, instead of going back. */
  onBackPress?: () => void;
  /** Covers the content below the header with a loader, so that nothing in it can be pressed. */
  isBusy?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  /** Replaces the usual gradient. */
  backgroundColor?: string;
  children?: ReactNode;
};

export function ScrollPage({
  title,
  onBackPress,
  isBusy,
  contentStyle,
  backgroundColor,
  children,
}: ScrollPageProps) {
  const { bottom } = useSafeAreaInsets();
  // `handled` lets a button in the content react to the first tap while the keyboard is open. If
  // `backgroundColor` is undefined, the gradient stays visible.
  return (
    <GradientWrapper childrenContainerStyle={{ backgroundColor }}>
      <GradientHeader title={title} onBackPress={onBackPress} />
      <View style={styles.fill}>
        <ScrollView
          automaticallyAdjustKeyboardInsets
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[
            styles.content,
            { paddingBottom: bottom + normalize(24) },
            contentStyle,
          ]}
        >
          {children}
        </ScrollView>
        {isBusy && <Loader style={styles.busy} />}
      </View>
    </GradientWrapper>
  );
}

/**
 * `flexGrow` makes short content as high as the scroll view, so `contentStyle` can distribute the
 * free space.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { ...listColumn, flexGrow: 1, paddingTop: normalize(8) },
  busy: { backgroundColor: colors.transparent },
});
