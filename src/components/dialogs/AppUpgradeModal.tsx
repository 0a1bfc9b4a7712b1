/*
 * Asks the viewer to update the app, as either a recommendation or a requirement. `show` and
 * `hide` work from outside the component, which reads the dialog's state through `useDialog` and
 * passes the texts and two handlers to a card or to its television form. `popUpType` decides what
 * those handlers do: a recommended update can be dismissed, a required one leaves only updating or
 * closing the app.
 */
import { StyleSheet, Text, View } from 'react-native';
import { cleverTapEvents, recordEvent } from '#/analytics';
import { exitApp } from '#/platform/system';
import { GradientButton, twoToneGradient } from '../buttons/GradientButton';
import { TextLink } from '../buttons/TextLink';
import { televisionForms } from '../televisionForms';
import { normalize } from '../theme/scaling';
import { COLORS, colors, typography } from '../theme/themeTokens';
import { ModalLayer } from './ModalLayer';
import { openableDialog } from './openableDialog';

type AppUpgradeConfig = {
  title: string;
  subTitle: string;
  actionButtonText: string;
  actionButtonOnPress: () => void;
  /** An empty text hides the button. */
  cancelButtonText: string;
  /** True for a recommended update. False for a required update, whose cancel button closes the app. */
  popUpType: boolean;
};

const { useDialog, show, hide } = openableDialog<AppUpgradeConfig>();

/**
 * The contract shared by `UpdateCard` and the television form. `config` is partial, so each text
 * may be missing.
 */
export type UpdateNoticeProps = {
  config: Partial<AppUpgradeConfig>;
  onUpdate: () => void;
  onSkip: () => void;
};

function AppUpgradeModalView() {
  const { visible, config } = useDialog();
  // `UpdateCard` is the fallback when no television form is set.
  const { UpdateDialog = UpdateCard } = televisionForms.useValue();

  // The notice of a required update stays open, because the viewer may come back from the store without the update.
  const updateButtonClicked = () => {
    config.actionButtonOnPress?.();
    // A missing `popUpType` counts as false, so the notice then behaves like that of a required
    // update.
    if (config.popUpType) hide();
  };

  // Serves both the cancel button and `onBack`, so going back from a required update closes the
  // app too, even if the cancel button is hidden.
  const hideModal = () => {
    if (config.popUpType) return hide();
    // Recorded before `exitApp`, because code after that call may not get to run.
    recordEvent(cleverTapEvents.APP_EXITS);
    exitApp();
  };

  return (
    <ModalLayer aria-label={config.title} visible={visible} onBack={hideModal}>
      <UpdateDialog config={config} onUpdate={updateButtonClicked} onSkip={hideModal} />
    </ModalLayer>
  );
}

function UpdateCard({ config, onUpdate, onSkip }: UpdateNoticeProps) {
  return (
    <View style={styles.backdrop}>
      <View style={styles.card}>
        <Text role="heading" style={styles.title}>
          {config.title}
        </Text>
        <Text style={styles.message}>{config.subTitle}</Text>
        <GradientButton
          text={config.actionButtonText ?? ''}
          colors={twoToneGradient}
          onPress={onUpdate}
          style={styles.update}
        />
        {!!config.cancelButtonText && <TextLink label={config.cancelButtonText} onPress={onSkip} />}
      </View>
    </View>
  );
}

/**
 * Attaching the functions to the component lets other code open and close the dialog with a single
 * import, without props or a ref.
 */
export const AppUpgradeModal = Object.assign(AppUpgradeModalView, { show, hide });

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: normalize(20),
    backgroundColor: COLORS.COLOR_001122E6,
  },
  card: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: normalize(400),
    padding: normalize(20),
    gap: normalize(12),
    borderRadius: normalize(8),
    backgroundColor: COLORS.COLOR_1E2A44,
  },
  title: typography.heading,
  message: {
    ...typography.paragraph,
    color: colors.textMuted,
  },
  update: { minHeight: normalize(48), borderRadius: normalize(4) },
});
