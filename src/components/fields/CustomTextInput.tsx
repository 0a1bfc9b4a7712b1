import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { COLORS } from '../theme/themeTokens';

type CustomTextInputProps = TextInputProps & { ref?: Ref<TextInput> };

/**
 * A field without label, frame and error message. `TextField` has all of these.
 * @public
 */
export function CustomTextInput(props: CustomTextInputProps) {
  const { primaryColor = COLORS.COLOR_2680EB } = useTheme();
  return <TextInput returnKeyType="next" {...props} selectionColor={primaryColor} />;
}
