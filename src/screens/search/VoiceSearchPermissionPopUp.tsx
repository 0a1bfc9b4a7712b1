/*
 * Explains in a sheet that the microphone needs permission and offers a way to the settings. The
 * parent controls its visibility, and every way out, including the one to the settings, calls
 * onClose.
 */
import { StyleSheet, Text } from 'react-native';
import {
  applyCustomToast,
  quietFace,
  RoundButton,
  Sheet,
  twoToneGradient,
  typography,
} from '#/components';
import { useText } from '#/localisation';
import { openAppSettings } from '#/platform/system';

interface VoiceSearchPermissionPopUpProps {
  visible: boolean;
  onClose: () => void;
}

/** For viewers who refused access to the microphone. The system doesn't ask again, so a button opens its settings. */
export function VoiceSearchPermissionPopUp({ visible, onClose }: VoiceSearchPermissionPopUpProps) {
  const text = useText();

  // Closes the sheet before waiting for the settings, so it isn't left open over the toast. If the
  // settings can't be opened, the toast tells the viewer to allow the microphone in the browser.
  const openAppSetting = async () => {
    onClose();
    if (!(await openAppSettings())) applyCustomToast(text('allow_microphone_in_browser'));
  };

  return (
    <Sheet visible={visible} onClose={onClose} title={text('permission_required')}>
      <Text style={styles.text}>{text('microphone_speech_permission_required')}</Text>
      <RoundButton text={text('open_settings')} colors={twoToneGradient} onPress={openAppSetting} />
      <RoundButton text={text('cancel')} colors={quietFace} onPress={onClose} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  text: {
    ...typography.body,
    textAlign: 'center',
  },
});
