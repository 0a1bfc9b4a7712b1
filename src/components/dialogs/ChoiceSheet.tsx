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
  /** Not called when the viewer picks the current choice again. */
  onChoose: (option: Option) => void;
  /** Shown above the options, for example a loader while the options are fetched. */
  children?: ReactNode;
}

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
        // On iPhones even a short list would scroll a little when dragged, instead of letting the drag close the
        // sheet.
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
