import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type ModalProps, StyleSheet } from 'react-native';
import { COLORS } from '../theme/themeTokens';
import { ModalLayer } from './ModalLayer';
import { Outside } from './Outside';

type CustomModalProps = {
  'aria-label'?: string;
  showModal?: boolean;
  type?: ModalProps['animationType'];
  /** Called for the back key, for Escape in a browser, and for a tap outside the content. */
  onBackPressed?: () => void;
  /** The content covers the whole screen, so there is no area around it where a tap would close the dialog. */
  isFullScreen?: boolean;
  isLandscape?: boolean;
  children?: ReactNode;
};

/** Shows its children at the bottom of the darkened screen, above the keyboard. */
export function CustomModal({
  showModal = false,
  type = 'slide',
  onBackPressed,
  isFullScreen = false,
  isLandscape = false,
  children,
  ...rest
}: CustomModalProps) {
  return (
    <ModalLayer
      visible={showModal}
      animationType={type}
      onBack={onBackPressed}
      {...rest}
      {...(isLandscape && { supportedOrientations: ['landscape'] })}
    >
      <KeyboardAvoidingView
        behavior="padding"
        // VoiceOver's gesture for going back. Some sheets have no close button.
        onAccessibilityEscape={onBackPressed}
        style={styles.layer}
      >
        {!isFullScreen && <Outside onPress={onBackPressed} style={styles.outside} />}
        {children}
      </KeyboardAvoidingView>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end', backgroundColor: COLORS.COLOR_000000CC },
  outside: StyleSheet.absoluteFill,
});
