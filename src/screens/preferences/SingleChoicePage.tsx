/*
 * Draws one radio page for several settings: the route's name selects an entry of `singleChoices`,
 * which loads the options, reads the current choice and applies a new one. `useSingleChoice` holds
 * the ticked value, and a tap goes through `pick`, which logs the choice and then hands it over to
 * be saved.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { logGAEvent } from '#/analytics';
import { LoadFailure, NoDataPlaceHolder, RowGroup, ScrollPage, TickRow } from '#/components';
import { useSingleChoice } from '#/flows/settings/useSingleChoice';
import { useText } from '#/localisation';
import { useFetched } from '#/services/fetching/fetched';
import { useAppSelector } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';
import type { ProfileSettings } from '#/store/types';
import { isSameLanguage } from '#/utils/languages';
import { type Option, type SingleChoice, singleChoices } from './singleChoices';

/** Lets the viewer choose a language or the video quality, depending on the route. A tap on an option saves it. */
export function SingleChoicePage() {
  const text = useText();
  const { name, params } =
    useRoute<RouteProp<Record<keyof typeof singleChoices, ProfileSettings | undefined>>>();
  const choice: SingleChoice = singleChoices[name];
  const profile = useAppSelector(selectCurrentProfile);
  const { answer: options, hasFailed, reload } = useFetched(choice.load);
  // The page can be opened without parameters: the app's language is read from the app itself and
  // not from the route.
  const { ticked, choose } = useSingleChoice(choice.chosen(params ?? {}));

  // `isSameLanguage` treats "en" and "eng" as equal. It compares video qualities as plain text.
  const isTicked = ({ value }: Option) => isSameLanguage(value, ticked);

  const pick = (option: Option) => {
    // A tap on the ticked option neither logs an event nor sends a request.
    if (isTicked(option)) return;
    // Has to run before `choose`, while `isTicked` still finds the former option. After a change
    // from English to Swahili, the event holds Swahili as `selected_language` and English as
    // `APP_LANGUAGE`.
    logGAEvent(choice.event, {
      [choice.eventParameter]: option.name ?? 'N/A',
      ...(name === 'AppLanguage' && { APP_LANGUAGE: options?.find(isTicked)?.name ?? 'N/A' }),
    });
    choose(option.value, () => choice.apply(option.value, profile));
  };

  // Busy only until the first answer or failure; an empty answer counts as an answer and shows the
  // placeholder.
  return (
    <ScrollPage title={text(choice.title)} isBusy={!options && !hasFailed}>
      {hasFailed && <LoadFailure onRetry={reload} />}
      {options?.length === 0 && <NoDataPlaceHolder />}
      {!!options?.length && (
        <RowGroup>
          <View role="radiogroup" aria-label={text(choice.title)}>
            {options.map((option) => (
              <TickRow
                key={option.value}
                label={option.label ?? option.value}
                ticked={isTicked(option)}
                onPress={() => pick(option)}
              />
            ))}
          </View>
        </RowGroup>
      )}
    </ScrollPage>
  );
}
