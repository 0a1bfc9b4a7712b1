import type { ReactNode } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { TickRow } from '../rows/TickRow';
import { Sheet } from './Sheet';

interface ChoiceSheetProps<Option> {
  'aria-label'?: string;
  visible: boolean;
  onClose: () => void;
  title?: string;
  options: readonly Option[];
  chosen?: Option;
  nameOf: (option: Option) => string;
  /** Not called for what is chosen already. */
  onChoose: (option: Option) => void;
  /** What there is to see while the options are missing. */
  children?: ReactNode;
}

/** Offers a few things to choose one from. A choice closes it. */
export function ChoiceSheet<Option>({
  visible,
  onClose,
  title,
  options,
  chosen,
  nameOf,
  onChoose,
  children,
  'aria-label': label = title,
}: ChoiceSheetProps<Option>) {
  const { height } = useWindowDimensions();
  return (
    <Sheet aria-label={label} visible={visible} onClose={onClose} title={title}>
      {children}
      <ScrollView
        role="radiogroup"
        aria-label={label}
        // A short list leaves the finger to the sheet, which closes when it is dragged.
        alwaysBounceVertical={false}
        style={{ maxHeight: height * 0.6 }}
      >
        {options.map((option) => {
          const name = nameOf(option);
          return (
            <TickRow
              key={name}
              label={name}
              ticked={option === chosen}
              onPress={() => {
                onClose();
                if (option !== chosen) onChoose(option);
              }}
            />
          );
        })}
      </ScrollView>
    </Sheet>
  );
}
