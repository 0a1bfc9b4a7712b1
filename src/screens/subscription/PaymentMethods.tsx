/*
 * Draws the payment options as one radio group, split into a titled row group for each payment
 * type. The component keeps no state: a press hands the option to `onChoose`, and the mark moves
 * once the parent passes that option back as `chosen`.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { Button, colors, normalize, RowGroup } from '#/components';
import { RowLine } from '#/components/rows/RowLine';
import { useText } from '#/localisation';
import type { PaymentOption } from '#/services/readers/payments';
import { RadioMark } from './RadioMark';

type PaymentMethodsProps = {
  options: PaymentOption[];
  /**
   * Must be the same object as in `options`, because rows are compared with `===`. A copy with
   * equal fields would leave every row unmarked. Undefined means that nothing is chosen yet.
   */
  chosen?: PaymentOption;
  onChoose: (option: PaymentOption) => void;
};

export function PaymentMethods({ options, chosen, onChoose }: PaymentMethodsProps) {
  const text = useText();
  // Types appear in the order of their first option, and options keep their order within a type.
  // For the types A, B, A, the first group holds options 1 and 3, the second option 2.
  const kinds = [...new Set(options.map(({ paymentType }) => paymentType))];
  return (
    <View role="radiogroup" aria-label={text('choose_payment')} style={styles.kinds}>
      {kinds.map((kind) => (
        <RowGroup key={kind} title={text(kind)}>
          {options
            .filter(({ paymentType }) => paymentType === kind)
            .map((option) => (
              <Button
                key={option.providerCode}
                role="radio"
                aria-checked={option === chosen}
                onPress={() => onChoose(option)}
                style={styles.row}
              >
                <RowLine
                  label={option.name ?? ''}
                  icon={
                    <Image
                      source={option.imageUrl}
                      contentFit="cover"
                      accessibilityLabel=""
                      style={styles.logo}
                    />
                  }
                >
                  <RadioMark isChosen={option === chosen} />
                </RowLine>
              </Button>
            ))}
        </RowGroup>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // `RowGroup` has side margins of its own, so this cancels those of the page.
  kinds: { gap: normalize(16), marginHorizontal: -normalize(16) },
  row: { borderRadius: normalize(12), outlineOffset: -2 },
  logo: {
    width: normalize(40),
    height: normalize(40),
    borderRadius: normalize(8),
    backgroundColor: colors.surface,
  },
});
