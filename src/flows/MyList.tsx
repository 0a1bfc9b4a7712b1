/*
 * Renders the heart button of one title; `useMyList` supplies both its state and its press
 * handler.
 */
import { Action } from '#/components/titlePage';
import { useText } from '#/localisation';
import { type Listed, useMyList } from './useMyList';

export function MyList(listed: Listed) {
  const text = useText();
  const { isOn, press } = useMyList(listed);
  return <Action icon="Heart" label={text('my_List')} isOn={isOn} onPress={press} />;
}
