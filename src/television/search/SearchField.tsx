/*
 * Draws the text field of the search with its icon and a box that lights up on focus. The field
 * keeps no text of its own: changes go out through `onType` and come back as `typed`.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { COLORS, colors, FONTS, Icon, normalize } from '#/components';
import { useText } from '#/localisation';
import { typedText } from '#/platform/textField';
import { textSizes } from '../parts/sizes';

export type SearchFieldProps = {
  /**
   * The field shows exactly this, so the owner has to store what `onType` reports, or typed
   * letters would disappear again.
   */
  typed: string;
  onType: (text: string) => void;
  onSubmit: (text: string) => void;
};

/** A press on the field opens the television's own on-screen keyboard. */
export function SearchField({ typed, onType, onSubmit }: SearchFieldProps) {
  const text = useText();
  // The border belongs to the surrounding box, which doesn't receive the focus itself, so the
  // input's focus and blur events are recorded here.
  const [hasFocus, setHasFocus] = useState(false);
  return (
    <View style={[styles.box, hasFocus && styles.focused]}>
      <Icon name="SearchMobile" size={normalize(40)} />
      <TextInput
        aria-label={text('search')}
        value={typed}
        onChangeText={onType}
        onSubmitEditing={({ nativeEvent }) => onSubmit(nativeEvent.text)}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        placeholder={text('search_content')}
        placeholderTextColor={colors.textMuted}
        selectionColor={COLORS.COLOR_FFFFFFE6}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="off"
        returnKeyType="search"
        style={[styles.field, typedText(colors.text)]}
      />
    </View>
  );
}

/**
 * The border is equally wide with and without focus and only changes colour, so nothing shifts.
 */
const styles = StyleSheet.create({
  box: {
    flex: 1,
    height: normalize(80),
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(20),
    paddingHorizontal: normalize(24),
    borderWidth: normalize(3),
    borderRadius: normalize(10),
    borderColor: COLORS.COLOR_FFFFFF60,
  },
  focused: { borderColor: colors.light, backgroundColor: colors.surface },
  field: {
    flex: 1,
    height: '100%',
    padding: 0,
    fontFamily: FONTS.ROBOTO_BOLD,
    fontSize: textSizes.regular,
  },
});
