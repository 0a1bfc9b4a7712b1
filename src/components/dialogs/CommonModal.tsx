import { BlurView } from 'expo-blur';
import { useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import { quietFace } from '../buttons/GradientButton';
import { RoundButton } from '../buttons/RoundButton';
import { televisionForms } from '../televisionForms';
import { normalize } from '../theme/scaling';
import { useTheme } from '../theme/ThemeProvider';
import { COLORS, typography } from '../theme/themeTokens';
import { ModalLayer } from './ModalLayer';
import { openableDialog } from './openableDialog';

/**
 * All texts can be dictionary keys. A button without a handler closes the dialog; a handler has to call `hide`
 * itself.
 */
export type CommonModalConfig = {
  title: string;
  description: string;
  confirmButtonText: string;
  /** If it returns a promise, the button shows a spinner and all presses are ignored until the promise settles. */
  onPressConfirm: () => unknown;
  confirmButtonStyle: StyleProp<ViewStyle>;
  confirmTextStyle: StyleProp<TextStyle>;
  /** Without this text the dialog has only one button. */
  closeButtonText: string;
  onPressClose: () => void;
  closeButtonStyle: StyleProp<ViewStyle>;
  closeTextStyle: StyleProp<TextStyle>;
  /**
   * On televisions the close button gets the focus first, so that an accidental press neither deletes something nor
   * closes the app.
   */
  focusesClose: boolean;
};

const { useDialog, show, hide } = openableDialog<CommonModalConfig>();

export type MessageProps = {
  config: Partial<CommonModalConfig>;
  isBusy: boolean;
  onConfirm: () => void;
  onClose: () => void;
};

const ignoreKey = () => {};

function CommonModalView() {
  const { MessageDialog = MessageCard } = televisionForms.useValue();
  const text = useText();
  const { visible, config } = useDialog();
  const [confirmed, setConfirmed] = useState<typeof config>();
  const isBusy = confirmed === config;
  const close = config.onPressClose ?? hide;
  const hasWayOut = !isBusy && (!!config.closeButtonText || !config.onPressConfirm);
  const leave = hasWayOut ? close : ignoreKey;

  const confirm = () => {
    // Ignores presses while the dialog fades out.
    if (!visible) return;
    const work: unknown = (config.onPressConfirm ?? close)();
    if (!(work instanceof Promise)) return;
    setConfirmed(config);
    work.finally(() => setConfirmed((current) => (current === config ? undefined : current)));
  };

  return (
    <ModalLayer
      aria-label={[config.title || 'title', config.description]
        .map((key) => text(key))
        .filter(Boolean)
        .join('. ')}
      visible={visible}
      onBack={platformFlags.isTV ? leave : ignoreKey}
      onEscape={leave}
    >
      <MessageDialog config={config} isBusy={isBusy} onConfirm={confirm} onClose={close} />
    </ModalLayer>
  );
}

function MessageCard({ config, isBusy, onConfirm, onClose }: MessageProps) {
  const text = useText();
  const { modalBackgroundColor = COLORS.COLOR_091E38 } = useTheme();
  return (
    <BlurView intensity={25} tint="dark" style={styles.backdrop}>
      <View style={[styles.card, { backgroundColor: modalBackgroundColor }]}>
        <Text role="heading" style={styles.title}>
          {text(config.title || 'title')}
        </Text>
        {!!config.description && <Text style={styles.description}>{text(config.description)}</Text>}
        <View style={styles.buttons}>
          <RoundButton
            text={text(config.confirmButtonText || 'close')}
            loading={isBusy}
            disabled={isBusy}
            onPress={onConfirm}
            style={config.confirmButtonStyle}
            textStyle={config.confirmTextStyle}
          />
          {!!config.closeButtonText && (
            <RoundButton
              text={text(config.closeButtonText)}
              colors={quietFace}
              disabled={isBusy}
              onPress={onClose}
              style={config.closeButtonStyle}
              textStyle={config.closeTextStyle}
            />
          )}
        </View>
      </View>
    </BlurView>
  );
}

/**
 * Escape and the back key of a remote do the same as the close button. If `onPressConfirm` is set and there is no close
 * button, they do nothing, because the viewer has to confirm.
 */
export const CommonModal = Object.assign(CommonModalView, { show, hide });

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: normalize(16),
    backgroundColor: COLORS.COLOR_000000CC,
  },
  card: {
    width: platformFlags.isTab ? '70%' : '100%',
    maxWidth: normalize(560),
    padding: normalize(20),
    gap: normalize(12),
    borderRadius: normalize(12),
  },
  title: {
    ...typography.heading,
    color: COLORS.COLOR_F2F2F7,
    textAlign: 'center',
  },
  description: {
    ...typography.paragraph,
    color: COLORS.COLOR_F2F2F7CC,
    textAlign: 'center',
  },
  buttons: { marginTop: normalize(8), gap: normalize(12) },
});
