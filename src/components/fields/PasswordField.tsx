/*
 * Puts a password input and an eye button into a `FieldFrame`. While the password is hidden, the
 * real input stays in place to receive the typing, but its text is transparent and its caret is
 * off; `PasswordMask` draws the stars and the cursor on top.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useText } from '#/localisation';
import { typedText } from '#/platform/textField';
import { IconButton } from '../buttons/IconButton';
import { COLORS, colors } from '../theme/themeTokens';
import { FieldFrame, type FieldProps } from './FieldFrame';
import { fieldLength } from './fieldSizes';
import { PasswordMask } from './PasswordMask';

/**
 * `end` is left out because the eye occupies that place.
 */
type PasswordFieldProps = Omit<FieldProps, 'end'> & { ref?: Ref<TextInput> };

/** Shows a star for each character until the viewer presses the eye. */
export function PasswordField({ ref, ...props }: PasswordFieldProps) {
  const text = useText();
  // Kept here and not in the parent, so a newly mounted field starts hidden.
  const [isHidden, setHidden] = useState(true);
  // `autoComplete` precedes the props, so a caller can replace it. The transparent colour comes
  // last in the style array to override the colour from `FieldFrame`.
  return (
    <FieldFrame
      autoComplete="current-password"
      {...props}
      end={
        <IconButton
          icon={isHidden ? 'ShowPassword' : 'HidePassword'}
          label={text(isHidden ? 'show_password' : 'hide_password')}
          color={colors.textMuted}
          size={fieldLength(24)}
          defaultFocusStyle
          onPress={() => setHidden(!isHidden)}
          style={styles.eye}
        />
      }
    >
      {(input, hasFocus) => (
        <View style={styles.input}>
          <TextInput
            {...input}
            ref={ref}
            secureTextEntry={isHidden}
            caretHidden={isHidden}
            style={[input.style, isHidden && typedText(COLORS.TRANSPARENT)]}
          />
          {isHidden && <PasswordMask length={input.value.length} hasCursor={hasFocus} />}
        </View>
      )}
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  input: { flex: 1, alignSelf: 'stretch' },
  eye: { margin: 0, marginRight: fieldLength(8) },
});
