/*
 * Draws the input for an e-mail address or mobile number, with a tick once the text is acceptable.
 * The caller owns the text: a change that is not passed to `onType` never reaches `value`.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, normalize, TextField } from '#/components';
import { useCalmError } from '#/components/fields/useCalmError';
import { useText } from '#/localisation';
import { complaintAbout, isIdentifier } from './identifier';

type IdentifierFieldProps = {
  typed: string;
  onType: (typed: string) => void;
  onSubmitEditing?: () => void;
};

export function IdentifierField({ typed, onType, onSubmitEditing }: IdentifierFieldProps) {
  const text = useText();
  // An empty field gives an empty key, so no error shows before anything is typed. The tick reads
  // `typed` directly and does not pass through `useCalmError`.
  const complaint = useCalmError(complaintAbout(typed));
  return (
    <TextField
      label={text('email_or_mobile_number_is_required')}
      value={typed}
      // Mobile numbers have ten digits: an eleventh is ignored.
      onChangeText={(next) => /^\d{11,}$/.test(next) || onType(next)}
      autoFocus={false}
      autoComplete="username"
      onSubmitEditing={onSubmitEditing}
      error={text(complaint)}
      end={
        isIdentifier(typed) && (
          <View style={styles.tick}>
            <Icon name="Check" size={normalize(38)} />
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({ tick: { marginRight: normalize(20) } });
