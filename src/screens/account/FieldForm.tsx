/*
 * Frames the input of an account form with an update button and a cancel link that goes back. It
 * holds no state: the parent owns the value, its validity and the progress.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formColumn, GradientButton, normalize, TextLink } from '#/components';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';

interface FieldFormProps {
  children: ReactNode;
  canSave: boolean;
  /**
   * Blocks the button as well as showing its progress, so a second press cannot start another
   * update.
   */
  isBusy: boolean;
  onUpdate: () => void;
}

export function FieldForm({ children, canSave, isBusy, onUpdate }: FieldFormProps) {
  const text = useText();
  const navigation = useAppNavigation();
  return (
    <View style={formColumn}>
      {children}
      <GradientButton
        text={text('update')}
        onPress={onUpdate}
        disabled={!canSave || isBusy}
        loading={isBusy}
        style={styles.update}
      />
      <TextLink label={text('cancel')} onPress={navigation.goBack} />
    </View>
  );
}

const styles = StyleSheet.create({
  update: { marginTop: normalize(4) },
});
