/*
 * Shows one option of a choice as a `TvButton` with a check mark; the caller changes `isTicked`
 * after a press.
 */
import type { FocusableProps } from '#/platform/focus/types';
import { TvButton } from './TvButton';

type TvRadioProps = Pick<FocusableProps, 'focusId' | 'preferredFocus'> & {
  name: string;
  isTicked: boolean;
  onPress: () => void;
};

export const TvRadio = ({ name, isTicked, ...rest }: TvRadioProps) => (
  <TvButton
    role="radio"
    aria-checked={isTicked}
    selected={isTicked}
    icon={isTicked ? 'Check' : undefined}
    buttonText={name}
    {...rest}
  />
);
