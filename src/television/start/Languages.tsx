import { StyleSheet, View } from 'react-native';
import { normalize, normalizeHeight } from '#/components';
import { TvRadio } from '#/components/television';
import { useAppLanguages } from '#/flows/settings/useAppLanguages';

/** The languages of the app, each by its own name: the one on screen may say nothing to the viewer. */
export function Languages() {
  const { languages = [] } = useAppLanguages();
  if (languages.length < 2) return null;
  return (
    <View role="radiogroup" style={styles.row}>
      {languages.map(({ code, name, isTicked, onPress }) => (
        <TvRadio key={code} name={name} isTicked={isTicked} onPress={onPress} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: normalize(20),
    marginTop: normalizeHeight(28),
  },
});
