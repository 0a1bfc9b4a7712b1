import { StyleSheet } from 'react-native';
import { normalize, normalizeHeight } from '#/components';
import { TvRadio } from '#/components/television';
import { useAppLanguages } from '#/flows/settings/useAppLanguages';
import { FocusGroup } from '#/platform/focus/remote';

const focusIdOf = (code = '') => `language-${code}`;

/**
 * Languages have their own names here, such as "Kiswahili", because the viewer may not understand the current language.
 */
export function Languages() {
  const { languages = [] } = useAppLanguages();
  const ticked = languages.find(({ isTicked }) => isTicked);
  return (
    <FocusGroup role="radiogroup" begin={focusIdOf(ticked?.code)} style={styles.row}>
      {languages.length > 1 &&
        languages.map(({ code, name, isTicked, onPress }) => (
          <TvRadio
            key={code}
            focusId={focusIdOf(code)}
            name={name}
            isTicked={isTicked}
            onPress={onPress}
          />
        ))}
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: normalize(20),
    // Reserves the height of the buttons, so that the layout doesn't move when the languages have loaded.
    minHeight: normalize(80),
    marginTop: normalizeHeight(28),
  },
});
