import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  COLORS,
  FONTS,
  Icon,
  normalize,
  normalizeFont,
  Sheet,
  TickRow,
} from '#/components';
import { useText } from '#/localisation';
import { useLanguageChoice } from './useLanguageChoice';

export function LanguagePicker() {
  const text = useText();
  const { languages, current, choose } = useLanguageChoice();
  const [isOpen, setOpen] = useState(false);

  return (
    <>
      <Button onPress={() => setOpen(true)} style={styles.button}>
        <Icon name="Language" size={normalize(18)} />
        <Text style={styles.text}>{text('language')}</Text>
      </Button>
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title={text('language')}>
        <View role="radiogroup">
          {languages.map(({ languageCode, webAppLanguageName, languageName }) => (
            <TickRow
              key={languageCode}
              label={webAppLanguageName ?? languageName ?? languageCode}
              ticked={languageCode === current}
              onPress={() => {
                setOpen(false);
                choose(languageCode);
              }}
            />
          ))}
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    padding: normalize(8),
    marginRight: -normalize(8),
  },
  text: {
    color: COLORS.COLOR_FFFFFF,
    fontFamily: FONTS.ROBOTO_MEDIUM,
    fontSize: normalizeFont(16),
  },
});
