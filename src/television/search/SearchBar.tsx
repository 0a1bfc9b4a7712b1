/*
 * Lays out the search field and, where speech can be heard, a microphone button in one focus
 * group. The field's props pass straight through to `SearchField`; `focusId` lets the page send
 * the focus back here after a search.
 */
import { StyleSheet } from 'react-native';
import { CommonModal, normalize } from '#/components';
import { useText } from '#/localisation';
import { FocusGroup } from '#/platform/focus/remote';
import { askForMicrophone, canListen } from '#/platform/speech';
import { edge } from '../parts/sizes';
import { RoundIconButton } from './RoundIconButton';
import { SearchField, type SearchFieldProps } from './SearchField';

type SearchBarProps = SearchFieldProps & { focusId: string; onListen: () => void };

export function SearchBar({ focusId, onListen, ...field }: SearchBarProps) {
  const text = useText();

  // Asks for the microphone on each press and calls `onListen` only once it is granted, so the
  // caller may start listening at once. A refusal shows a message instead.
  const listen = async () => {
    if (await askForMicrophone()) onListen();
    else {
      CommonModal.show({
        title: 'permission_required',
        description: 'microphone_speech_permission_required',
      });
    }
  };

  return (
    <FocusGroup focusId={focusId} remember style={styles.bar}>
      <SearchField {...field} />
      {canListen() && (
        <RoundIconButton icon="Microphone" label={text('search_by_voice')} onPress={listen} />
      )}
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: normalize(40), marginRight: edge.x },
});
