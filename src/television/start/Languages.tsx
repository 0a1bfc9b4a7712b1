import { StyleSheet } from 'react-native';
import { normalize, normalizeHeight } from '#/components';
import { TvRadio } from '#/components/television';
import { useAppLanguages } from '#/flows/settings/useAppLanguages';
import { FocusGroup } from '#/platform/focus/remote';

const focusIdOf = (code = '') => `language-${code}`;

/** The languages of the app, each by its own name: the one on screen may say nothing to the viewer. */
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
    // Nothing above moves when the languages arrive.
    minHeight: normalize(80),
    marginTop: normalizeHeight(28),
  },
});
