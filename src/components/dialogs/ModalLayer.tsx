import { type ReactNode, useLayoutEffect } from 'react';
import { Modal, type ModalProps, useWindowDimensions } from 'react-native';
import { useDialogTurn } from '#/platform/dialogTurn';
import platformFlags from '#/platform/flags';
import { useBack } from '#/platform/focus';
import { LayerContext, useLayer } from '#/platform/focus/layers';
import { returnKeyboard } from '#/platform/keyboardPlaces';
import { dialogsHearEscape } from '#/platform/keys';
import { dialogsFadeOut } from '#/platform/motion';
import { ToastHost } from '../toasts/ToastHost';

const everyOrientation: ModalProps['supportedOrientations'] = ['portrait', 'landscape'];

type ModalLayerProps = Pick<ModalProps, 'visible' | 'animationType' | 'supportedOrientations'> & {
  /** What screen readers say when it opens, before the button that gets the focus. */
  'aria-label'?: string;
  /** Without it the back key does nothing. */
  onBack?: () => void;
  /** For a keyboard's Escape, where that does something else than the back key. */
  onEscape?: () => void;
  children: ReactNode;
};

/** A layer over everything, the system's bars included, that still shows toasts. */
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
    if (visible) returnKeyboard();
  }, [visible]);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      animationType={visible || dialogsFadeOut ? animationType : 'none'}
      // As the page below: a phone's can't be turned.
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

/** A device's back key reaches the layer by itself, the browser's button would leave the page below. */
function BrowserBack({ onBack }: { onBack: () => void }) {
  useBack(() => {
    onBack();
    return true;
  });
  return null;
}
