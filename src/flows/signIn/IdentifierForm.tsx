/*
 * Lets the viewer enter a mobile number or an email address, with a switch between the two above
 * the field. The text, the chosen kind and the error belong to `identifier`; this component
 * displays them and passes input back. The button and the keyboard's submit key both go through
 * `proceed`, which calls `onProceed` only if the text isn't blank and has no error.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  COLORS,
  colors,
  GradientButton,
  IconButton,
  normalize,
  PhoneField,
  TextField,
  typography,
} from '#/components';
import { useCalmError } from '#/components/fields/useCalmError';
import { useText } from '#/localisation';
import type { IdentifierEntry } from './useIdentifierEntry';

interface IdentifierFormProps {
  identifier: IdentifierEntry;
  onProceed: () => void;
  isBusy: boolean;
  /** Key of the button's text. */
  action?: string;
  /** Further fields above the button. */
  children?: ReactNode;
}

/**
 * The labels are keys of translated texts and also serve as React keys, so they must differ from
 * each other.
 */
const kinds = [
  { isMobile: false, label: 'enter_text' },
  { isMobile: true, label: 'MOBILE' },
];

export function IdentifierForm({
  identifier,
  onProceed,
  isBusy,
  action = 'proceed',
  children,
}: IdentifierFormProps) {
  const text = useText();
  const { typed, isMobile, error } = identifier;
  // Only for display. Whether the viewer may go on depends on `error` itself.
  const shownError = useCalmError(error);

  // The check for blank text is needed although the button is disabled for an empty field: a
  // single space enables the button, and the keyboard can submit an empty field.
  const proceed = () => {
    if (!typed.trim()) identifier.complainOfNothing();
    else if (!error) onProceed();
  };

  // Props that both kinds of field share, so that they handle text, errors and submitting alike.
  // The button that clears the text appears only while an error is displayed and there is
  // something to clear.
  const field = {
    value: typed,
    onChangeText: identifier.type,
    // The next step shows where the code was sent, so the text must not change during the request.
    editable: !isBusy,
    autoFocus: false,
    onSubmitEditing: proceed,
    error: text(shownError),
    end: !!shownError && !!typed && (
      <IconButton
        icon="Close"
        label={text('clear')}
        color={colors.danger}
        size={normalize(18)}
        onPress={() => identifier.type('')}
        style={styles.clear}
      />
    ),
  };

  return (
    <>
      <View role="radiogroup" style={styles.kinds}>
        {kinds.map((kind) => {
          // Exactly one of the two kinds matches, so one radio button is always checked.
          const isChosen = kind.isMobile === isMobile;
          return (
            <Button
              key={kind.label}
              role="radio"
              aria-checked={isChosen}
              onPress={() => identifier.choose(kind.isMobile)}
              disabled={isBusy}
              style={[styles.kind, isChosen && styles.chosenKind]}
            >
              <Text style={[styles.kindText, !isChosen && styles.otherKindText]}>
                {text(kind.label)}
              </Text>
            </Button>
          );
        })}
      </View>
      {isMobile ? (
        <PhoneField
          {...field}
          label={text('enterMobileNumber')}
          defaultCode={identifier.country}
          onChangeNumber={identifier.takeNumber}
        />
      ) : (
        <TextField
          {...field}
          label={text('enter_email_Address')}
          keyboardType="email-address"
          autoComplete="username"
        />
      )}
      {children}
      <GradientButton
        text={text(action)}
        onPress={proceed}
        disabled={!typed || !!error || isBusy}
        loading={isBusy}
      />
    </>
  );
}

const styles = StyleSheet.create({
  kinds: {
    flexDirection: 'row',
    padding: normalize(4),
    borderRadius: normalize(8),
    backgroundColor: colors.surfaceLow,
  },
  kind: {
    flex: 1,
    minHeight: normalize(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(6),
  },
  chosenKind: { backgroundColor: COLORS.COLOR_384753 },
  kindText: typography.label,
  otherKindText: { color: colors.textMuted },
  clear: { margin: 0 },
});
