import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { COLORS } from '../theme/themeTokens';

type CustomTextInputProps = TextInputProps & { ref?: Ref<TextInput> };

/**
 * A bare field of one line; `TextInputBox` is the one with a label, a frame and an error.
 * @public
 */
export function CustomTextInput(props: CustomTextInputProps) {
  const { primaryColor = COLORS.COLOR_2680EB } = useTheme();
  return <TextInput returnKeyType="next" {...props} selectionColor={primaryColor} />;
}
