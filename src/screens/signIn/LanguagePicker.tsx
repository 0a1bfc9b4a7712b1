import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  COLORS,
  FONTS,
  Icon,
  Loader,
  LoadFailure,
  normalize,
  normalizeFont,
  Sheet,
  TickRow,
} from '#/components';
import { useAppLanguages } from '#/flows/settings/useAppLanguages';
import { useText } from '#/localisation';

export function LanguagePicker() {
  const text = useText();
  const { languages, hasFailed, reload } = useAppLanguages();
  const [isOpen, setOpen] = useState(false);

  return (
    <>
      <Button onPress={() => setOpen(true)} style={styles.button}>
        <Icon name="Language" size={normalize(18)} />
        <Text style={styles.text}>{text('language')}</Text>
      </Button>
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title={text('language')}>
        {hasFailed && <LoadFailure onRetry={reload} />}
        {!languages && !hasFailed && <Loader overlay={false} />}
        <View role="radiogroup">
          {languages?.map(({ code, name, isTicked, onPress }) => (
            <TickRow
              key={code}
              label={name}
              ticked={isTicked}
              onPress={() => {
                setOpen(false);
                if (!isTicked) onPress();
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
