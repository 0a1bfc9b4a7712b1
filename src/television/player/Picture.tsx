import { StyleSheet } from 'react-native';
import { FocusableButton } from '#/components';
import { useText } from '#/localisation';
import { PICTURE } from './focusIds';

const stay = { up: 'self', down: 'self', left: 'self', right: 'self' };

/** An invisible button that has the focus while the controls are hidden, so that OK doesn't press a hidden control. */
export function Picture({ isAlone }: { isAlone: boolean }) {
  const text = useText();
  return (
    <FocusableButton
      focusId={PICTURE}
      aria-label={text('show_controls')}
      next={stay}
      disabled={!isAlone}
      style={StyleSheet.absoluteFill}
    />
  );
}
