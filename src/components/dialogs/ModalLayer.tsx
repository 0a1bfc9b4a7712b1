import { type ReactNode, useLayoutEffect } from 'react';
import { Modal, type ModalProps, useWindowDimensions } from 'react-native';
import { useDialogTurn } from '#/platform/dialogTurn';
import platformFlags from '#/platform/flags';
import { useBack } from '#/platform/focus';
import { LayerContext, useLayer } from '#/platform/focus/layers';
import { dialogsHearEscape } from '#/platform/keys';
import { dialogsFadeOut } from '#/platform/motion';
import { restorePageFocus } from '#/platform/pageFocus';
import { ToastHost } from '../toasts/ToastHost';

const everyOrientation: ModalProps['supportedOrientations'] = ['portrait', 'landscape'];

type ModalLayerProps = Pick<ModalProps, 'visible' | 'animationType' | 'supportedOrientations'> & {
  /** Screen readers read it out when the dialog opens. */
  'aria-label'?: string;
  onBack?: () => void;
  /** Called for the Escape key of a keyboard. By default it does the same as the back key. */
  onEscape?: () => void;
  children: ReactNode;
};

/** The base of all dialogs. It covers the whole screen, system bars included, and shows toasts above the dialog. */
export function ModalLayer({
  visible: isWanted = false,
  animationType = 'fade',
  onBack,
  onEscape = onBack,
  children,
  ...rest
}: ModalLayerProps) {
  const visible = useDialogTurn(isWanted);
  const layer = useLayer(visible);
  const { width, height } = useWindowDimensions();
  useLayoutEffect(() => {
    if (visible) restorePageFocus();
  }, [visible]);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      animationType={visible || dialogsFadeOut ? animationType : 'none'}
      // On phones a dialog keeps the orientation of the page below.
      supportedOrientations={
        platformFlags.isTab ? everyOrientation : [width > height ? 'landscape' : 'portrait']
      }
      onRequestClose={dialogsHearEscape ? onEscape : onBack}
      {...rest}
    >
      {visible && onBack && <BrowserBack onBack={onBack} />}
      <LayerContext value={layer}>{children}</LayerContext>
      <ToastHost isHigh />
    </Modal>
  );
}

/**
 * In browsers `Modal` doesn't report the back button, so without this component the button would close the page below
 * instead of the dialog. In native apps `Modal` reports the back key with `onRequestClose`.
 */
function BrowserBack({ onBack }: { onBack: () => void }) {
  useBack(() => {
    onBack();
    return true;
  });
  return null;
}
