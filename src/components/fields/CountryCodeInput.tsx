import { type CountryCode, getCountryCallingCode } from 'libphonenumber-js/mobile';
import { useState } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { useText } from '#/localisation';
import { envConfig } from '#/services/environment';
import { useAppSelector } from '#/store';
import { selectConfig } from '#/store/selectors';
import { maskPhoneNumber, phoneCountriesIn, readPhoneNumber } from '#/utils/phoneNumber';
import { Button } from '../buttons/Button';
import { ChoiceSheet } from '../dialogs/ChoiceSheet';
import { Icon } from '../icons/Icon';
import { normalize } from '../theme/scaling';
import { colors, FONTS, textSizes } from '../theme/themeTokens';

/**
 * Lazily loaded code imports these functions from here. If several lazy files imported the large module
 * `#/utils/phoneNumber`, the bundler would move it into the app's first load.
 */
export { maskPhoneNumber, readPhoneNumber };

/** The countries where the service is sold. Other countries are shown with their two-letter code. */
const countryNames: Record<string, string> = {
  TZ: 'Tanzania',
  KE: 'Kenya',
  UG: 'Uganda',
  MW: 'Malawi',
};

export type CountryCodeInputProps = {
  inputProps: TextInputProps;
  /** The two-letter code of the country that is selected at first. */
  defaultCode?: string;
  /** Called with the number in international form, "+255712345678", or with undefined while it isn't valid. */
  onChangeNumber?: (number: string | undefined, country: string) => void;
};

const flagOf = (country: string) =>
  String.fromCodePoint(...[...country].map((letter) => 0x1f1a5 + letter.charCodeAt(0)));

const callingCodeOf = (country: string) => getCountryCallingCode(country as CountryCode);

/** The inside of `PhoneField`. The button in front of the number selects the country. */
export function CountryCodeInput({
  inputProps,
  defaultCode = envConfig.homeCountry,
  onChangeNumber,
}: CountryCodeInputProps) {
  const text = useText();
  const allowed = useAppSelector(selectConfig)?.config?.allowedCountryForPhoneLogin;
  const countries = phoneCountriesIn(allowed, envConfig.phoneCountries);
  const [country, setCountry] = useState(defaultCode);
  const [isChoosing, setChoosing] = useState(false);

  const report = (typed = '', from = country) =>
    onChangeNumber?.(readPhoneNumber(typed, from, countries), from);

  const choose = (cca2: string) => {
    setCountry(cca2);
    report(inputProps.value, cca2);
  };

  const nameOf = (cca2: string) => countryNames[cca2] ?? cca2;

  return (
    <View style={styles.row}>
      <Button
        aria-label={`${text('country')}: ${nameOf(country)}`}
        onPress={() => setChoosing(true)}
        disabled={inputProps.editable === false}
        style={styles.country}
      >
        <Text style={styles.text}>{`${flagOf(country)} +${callingCodeOf(country)}`}</Text>
        <Icon name="ChevronDown" size={normalize(16)} />
      </Button>
      <TextInput
        {...inputProps}
        onChangeText={(typed) => {
          inputProps.onChangeText?.(typed);
          report(typed);
        }}
        style={[inputProps.style, styles.number]}
      />

      <ChoiceSheet
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        title={text('country')}
        options={countries}
        chosen={country}
        nameOf={(cca2) => `${flagOf(cca2)}  ${nameOf(cca2)}  +${callingCodeOf(cca2)}`}
        onChoose={choose}
      />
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
    borderRightColor: colors.line,
  },
  text: {
    color: colors.text,
    fontFamily: FONTS.ROBOTO_REGULAR,
    fontSize: textSizes.regular,
  },
  number: { paddingHorizontal: normalize(12) },
});
