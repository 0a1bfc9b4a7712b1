import { useState } from 'react';
import { TextInputBox, type TextInputBoxProps } from './TextInputBox';

type PasswordFieldProps = Omit<
  TextInputBoxProps,
  'type' | 'secureTextEntry' | 'togglePasswordVisibility'
>;

/** Hidden until the viewer shows it with the button in the field. */
export function PasswordField(props: PasswordFieldProps) {
  const [isHidden, setHidden] = useState(true);
  return (
    <TextInputBox
      {...props}
      type="password"
      secureTextEntry={isHidden}
      togglePasswordVisibility={() => setHidden(!isHidden)}
    />
  );
}
