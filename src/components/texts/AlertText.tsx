/*
 * Shows a text as an alert and also passes it to `readOut` after mounting and after changes,
 * unless empty.
 */
import { useEffect } from 'react';
import { Text, type TextProps } from 'react-native';
import { readOut } from '#/platform/readOut';

export function AlertText({ children, ...rest }: TextProps & { children?: string }) {
  useEffect(() => {
    if (children) readOut(children);
  }, [children]);
  return (
    <Text role="alert" aria-live="polite" {...rest}>
      {children}
    </Text>
  );
}
