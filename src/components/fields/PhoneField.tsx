import { type CountryCode, getCountryCallingCode, isValidPhoneNumber } from 'libphonenumber-js/min';
import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { useText } from '#/localisation';
import { envConfig } from '#/services/environment';
import { useAppSelector } from '#/store';
import { selectConfig } from '#/store/selectors';
import { Button } from '../buttons/Button';
import { Sheet } from '../dialogs/Sheet';
import { Icon } from '../icons/Icon';
import { TickRow } from '../rows/TickRow';
import { normalize, normalizeFont } from '../theme/scaling';
import { COLORS, FONTS } from '../theme/themeTokens';

/** Names of the service's markets; other countries show their two letters. */
const countryNames: Record<string, string> = {
  TZ: 'Tanzania',
  KE: 'Kenya',
  UG: 'Uganda',
  MW: 'Malawi',
};

export type PhoneInputHandle = { isValidNumber(number: string, callingCode: string): boolean };

export type PhoneFieldProps = {
  inputProps: TextInputProps;
  /** The country chosen at first, by its two letters. */
  defaultCode?: string;
  onChangeCountryCode?: (country: { callingCode: string[]; cca2: string }) => void;
  phoneInputRef?: Ref<PhoneInputHandle>;
};

const digitsOf = (text: string) => text.replace(/\D/g, '');

const flagOf = (country: string) =>
  String.fromCodePoint(...[...country].map((letter) => 0x1f1a5 + letter.charCodeAt(0)));

const callingCodeOf = (country: string) => getCountryCallingCode(country as CountryCode);

/** A number behind the flag and calling code of its country, which can be changed. */
export function PhoneField({
  inputProps,
  defaultCode = envConfig.homeCountry,
  onChangeCountryCode,
  phoneInputRef,
}: PhoneFieldProps) {
  const text = useText();
  const countries =
    useAppSelector(selectConfig)?.config?.allowedCountryForPhoneLogin ?? envConfig.phoneCountries;
  const [country, setCountry] = useState(defaultCode);
  const [isChoosing, setChoosing] = useState(false);

  useImperativeHandle(phoneInputRef, () => ({
    isValidNumber: (number, callingCode) =>
      isValidPhoneNumber(`+${digitsOf(callingCode)}${digitsOf(number)}`),
  }));

  const choose = (cca2: string) => {
    setChoosing(false);
    setCountry(cca2);
    onChangeCountryCode?.({ callingCode: [callingCodeOf(cca2)], cca2 });
  };

  const nameOf = (cca2: string) => countryNames[cca2] ?? cca2;

  return (
    <View style={styles.row}>
      <Button
        aria-label={`${text('country')}: ${nameOf(country)}`}
        onPress={() => setChoosing(true)}
        style={styles.country}
      >
        <Text style={styles.text}>
          {flagOf(country)} +{callingCodeOf(country)}
        </Text>
        <Icon name="ChevronDown" size={normalize(16)} />
      </Button>
      <TextInput
        {...inputProps}
        autoComplete={inputProps.autoComplete ?? 'tel-national'}
        style={[inputProps.style, styles.number]}
      />

      <Sheet visible={isChoosing} onClose={() => setChoosing(false)} title={text('country')}>
        <View role="radiogroup">
          {countries.map((cca2) => (
            <TickRow
              key={cca2}
              label={`${flagOf(cca2)}  ${nameOf(cca2)}  +${callingCodeOf(cca2)}`}
              ticked={cca2 === country}
              onPress={() => choose(cca2)}
            />
          ))}
        </View>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, alignSelf: 'stretch', flexDirection: 'row' },
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(4),
    paddingHorizontal: normalize(12),
    borderRightWidth: 1,
    borderRightColor: COLORS.COLOR_FFFFFF1A,
  },
  text: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: normalizeFont(18),
  },
  number: { paddingHorizontal: normalize(12) },
});
