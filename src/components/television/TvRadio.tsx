import { TvButton } from './TvButton';

type TvRadioProps = { name: string; isTicked: boolean; onPress: () => void };

/** One of several choices, of which one is ticked. */
export const TvRadio = ({ name, isTicked, onPress }: TvRadioProps) => (
  <TvButton
    role="radio"
    aria-checked={isTicked}
    selected={isTicked}
    icon={isTicked ? 'Check' : undefined}
    buttonText={name}
    onPress={onPress}
  />
);
