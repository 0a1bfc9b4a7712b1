/*
 * Shows an optional greeting and the user name in a read-only field. The type of identifier only
 * changes the label for screen readers.
 */
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { COLORS, normalize, typography } from '#/components';
import { useText } from '#/localisation';
import { typedText } from '#/platform/textField';
import { type AccountIdentifier, isPhoneNumber } from '#/utils/identifier';

interface AccountNameProps {
  identifier: AccountIdentifier;
  greeting?: string;
}

/** Shows whose password is asked for, in a text field, because password managers only read user names from fields. */
export function AccountName({ identifier, greeting }: AccountNameProps) {
  const text = useText();
  // The field can't be edited, and tabIndex -1 leaves it out of the tab order, so the keyboard
  // doesn't stop there. The "username" hint is what password managers look for.
  return (
    <View style={styles.row}>
      {!!greeting && <Text style={styles.text}>{greeting}, </Text>}
      <TextInput
        aria-label={text(isPhoneNumber(identifier) ? 'MOBILE' : 'enter_text')}
        value={identifier.userName}
        editable={false}
        tabIndex={-1}
        autoComplete="username"
        style={[styles.text, styles.name, typedText(COLORS.COLOR_FFFFFFCC)]}
      />
    </View>
  );
}

/**
 * Removing the padding lines the field's text up with the greeting beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: -normalize(8) },
  text: {
    ...typography.body,
    padding: 0,
  },
  name: { flex: 1, minWidth: 0 },
});
