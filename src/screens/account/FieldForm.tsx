import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button, COLORS, FONTS, GradientButton, normalize, normalizeFont } from '#/components';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';

interface FieldFormProps {
  /** Fields for a value that can be saved. */
  children: ReactNode;
  isGood: boolean;
  isBusy: boolean;
  onUpdate: () => void;
}

/** The frame of the forms that change one field of the account. */
export function FieldForm({ children, isGood, isBusy, onUpdate }: FieldFormProps) {
  const text = useText();
  const navigation = useAppNavigation();
  return (
    <View style={styles.form}>
      {children}
      <GradientButton
        text={text('update')}
        onPress={onUpdate}
        disabled={!isGood || isBusy}
        loading={isBusy}
        style={styles.update}
      />
      <Button onPress={navigation.goBack} style={styles.cancel}>
        <Text style={styles.cancelText}>{text('cancel')}</Text>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  form: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: normalize(480),
    gap: normalize(16),
    paddingHorizontal: normalize(16),
  },
  update: { marginTop: normalize(8) },
  cancel: { alignSelf: 'center', padding: normalize(12), borderRadius: normalize(6) },
  cancelText: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: normalizeFont(17),
  },
});
