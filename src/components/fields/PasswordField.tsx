import { useState } from 'react';
import { TextInputBox, type TextInputBoxProps } from './TextInputBox';

type PasswordFieldProps = Omit<
  TextInputBoxProps,
  'type' | 'secureTextEntry' | 'togglePasswordVisibility'
>;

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
