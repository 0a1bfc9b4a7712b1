/*
 * Shows a button that opens a sheet with the app languages. The entries come from
 * `useAppLanguages` and carry their own name, tick and action, so choosing one just runs its
 * `onPress`. The only state kept here is whether the sheet is open.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import {
  Button,
  ChoiceSheet,
  Icon,
  Loader,
  LoadFailure,
  normalize,
  typography,
} from '#/components';
import { useAppLanguages } from '#/flows/settings/useAppLanguages';
import { useText } from '#/localisation';

export function LanguagePicker() {
  const text = useText();
  // The sheet may open before `languages` exists. It then has no options and shows a loader, or a
  // retry button once loading has failed.
  const { languages, hasFailed, reload } = useAppLanguages();
  const [isOpen, setOpen] = useState(false);

  return (
    <>
      <Button onPress={() => setOpen(true)} style={styles.button}>
        <Icon name="Language" size={normalize(18)} />
        <Text style={styles.text}>{text('language')}</Text>
      </Button>
      <ChoiceSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={text('language')}
        options={languages ?? []}
        chosen={languages?.find(({ isTicked }) => isTicked)}
        nameOf={({ name }) => name}
        onChoose={({ onPress }) => onPress()}
      >
        {hasFailed && <LoadFailure onRetry={reload} />}
        {!languages && !hasFailed && <Loader overlay={false} />}
      </ChoiceSheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    padding: normalize(8),
    marginRight: -normalize(8),
  },
  text: typography.label,
});
