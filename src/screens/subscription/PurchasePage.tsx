/*
 * Gives the pages of a purchase a common frame: a header with the logo and a close button,
 * scrolling content, and an optional footer that stays in view. It doesn't navigate by itself;
 * what closing means is left to the page through `onClose`.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppLogo, formColumn, GradientWrapper, IconButton, normalize } from '#/components';
import { useText } from '#/localisation';

type PurchasePageProps = {
  onClose: () => void;
  /** Fixed below the scrolling content: the buttons for the next step. */
  footer?: ReactNode;
  children?: ReactNode;
};

export function PurchasePage({ onClose, footer, children }: PurchasePageProps) {
  const text = useText();
  const { top, bottom } = useSafeAreaInsets();
  // Only the lowest part gets this gap: the footer if there is one, otherwise the scrolled
  // content. With a bottom inset of 34, it is 34 plus the scaled 16.
  const bottomGap = { paddingBottom: bottom + normalize(16) };
  // `handled` lets a tap on a button work while the keyboard is open. By default, the first tap
  // would only close the keyboard.
  return (
    <GradientWrapper>
      <View style={[styles.header, { marginTop: top }]}>
        <AppLogo style={styles.logo} />
        <IconButton icon="Close" label={text('close')} onPress={onClose} />
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={[formColumn, styles.content, !footer && bottomGap]}
      >
        {children}
      </ScrollView>
      {footer && <View style={[formColumn, styles.footer, bottomGap]}>{footer}</View>}
    </GradientWrapper>
  );
}

const styles = StyleSheet.create({
  header: {
    height: normalize(56),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: normalize(16),
  },
  logo: { width: normalize(96), height: normalize(32) },
  content: { flexGrow: 1, gap: normalize(20), paddingVertical: normalize(12) },
  footer: { gap: normalize(12), paddingTop: normalize(12) },
});
