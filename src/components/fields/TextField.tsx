/*
 * The plain text field: `FieldFrame` prepares the input props and `TextInput` receives them
 * unchanged.
 */
import type { Ref } from 'react';
import { TextInput } from 'react-native';
import { FieldFrame, type FieldProps } from './FieldFrame';

export const TextField = ({ ref, ...props }: FieldProps & { ref?: Ref<TextInput> }) => (
  <FieldFrame {...props}>{(input) => <TextInput {...input} ref={ref} />}</FieldFrame>
);
