/*
 * Shows a message with a single button on a blurred backdrop. Calling `show` on the exported
 * component supplies the text keys and the handler, which the view reads through `useDialog` and
 * translates while rendering. Pressing the button runs the handler and then closes the dialog.
 */
import { BlurView } from 'expo-blur';
import { StyleSheet, Text, View } from 'react-native';
import { t } from '#/localisation';
import { Button } from '../buttons/Button';
import { normalize } from '../theme/scaling';
import { COLORS, colors, typography } from '../theme/themeTokens';
import { ModalLayer } from './ModalLayer';
import { openableDialog } from './openableDialog';

/** The texts are keys of `en.ts`. */
type BlurModalConfig = {
  title: string;
  subTitle: string;
  actionButtonTitle: string;
  /**
   * Need not call `hide`, because the dialog closes itself after this returns. A returned promise
   * isn't awaited.
   */
  actionButtonOnPress: () => void;
};

/**
 * `hide` stays private to this module; the export carries only `show`.
 */
const { useDialog, show, hide } = openableDialog<BlurModalConfig>();

function BlurModalView() {
  const { visible, config } = useDialog();
  const onPress = () => {
    // Optional call, because `config` may lack a handler; the button then just closes the dialog.
    config.actionButtonOnPress?.();
    hide();
  };

  // No `onBack` is passed here, unlike in `AppUpgradeModal`, so the button is the one control that
  // this view connects to `hide`.
  return (
    <ModalLayer aria-label={t(config.title)} visible={visible} animationType="slide">
      <BlurView intensity={100} tint="dark" style={styles.backdrop}>
        <View style={styles.box}>
          <View style={styles.texts}>
            <Text role="heading" style={styles.title}>
              {t(config.title)}
            </Text>
            <Text style={styles.subTitle}>{t(config.subTitle)}</Text>
          </View>
          <Button onPress={onPress} style={styles.button}>
            <Text style={styles.title}>{t(config.actionButtonTitle)}</Text>
          </Button>
        </View>
      </BlurView>
    </ModalLayer>
  );
}

/** The app mounts this dialog, but no page opens it yet. */
export const BlurModal = Object.assign(BlurModalView, { show });

/**
 * `overflow` clips the button to the rounded corners of the box, and `title` also styles the
 * button's label.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: normalize(250),
    borderRadius: normalize(10),
    overflow: 'hidden',
    backgroundColor: COLORS.COLOR_333333CC,
  },
  texts: { padding: normalize(20), gap: normalize(8) },
  title: {
    ...typography.heading,
    textAlign: 'center',
  },
  subTitle: {
    ...typography.body,
    color: colors.text,
    textAlign: 'center',
  },
  button: {
    padding: normalize(14),
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
});
