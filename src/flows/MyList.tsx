import { Action } from '#/components/titlePage';
import { useText } from '#/localisation';
import { type Listed, useMyList } from './useMyList';

/** Puts a title or channel on the viewer's list, or takes it off. */
export function MyList(listed: Listed) {
  const text = useText();
  const { isOn, press } = useMyList(listed);
  return <Action icon="Heart" label={text('my_List')} isOn={isOn} onPress={press} />;
}
