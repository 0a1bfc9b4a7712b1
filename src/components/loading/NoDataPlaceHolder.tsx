/*
 * Fills the page with the theme's background and the translated "no data" note, for pages without
 * anything to list.
 */
import { View } from 'react-native';
import { useText } from '#/localisation';
import { useTheme } from '../theme/ThemeProvider';
import { EmptyNote } from './EmptyNote';

export function NoDataPlaceHolder() {
  const text = useText();
  const { backgroundColor } = useTheme();
  return (
    <View style={{ flex: 1, backgroundColor }}>
      <EmptyNote icon="Info" text={text('no_data')} />
    </View>
  );
}
