import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type ModalProps, StyleSheet } from 'react-native';
import { COLORS } from '../theme/themeTokens';
import { ModalLayer } from './ModalLayer';
import { Outside } from './Outside';

type CustomModalProps = {
  'aria-label'?: string;
  showModal?: boolean;
  /** How the layer comes in. */
  type?: ModalProps['animationType'];
  /** The back key, Escape in a browser, or a tap beside the content. */
  onBackPressed?: () => void;
  /** The content takes the whole layer: nothing is left beside it to tap. */
  isFullScreen?: boolean;
  /** Allows landscape only. */
  isLandscape?: boolean;
  children?: ReactNode;
};

/** A page's own dialog: content at the bottom of a dimmed layer, above the keyboard. */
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
      <KeyboardAvoidingView behavior="padding" style={styles.layer}>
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
