/*
 * Draws one checkbox page for several settings: the route's name selects an entry of
 * `multiChoices`, which says where the options come from and which field of the profile is saved.
 * `useMultiChoice` owns the selection and the delayed save; this page only passes taps to it and
 * logs them.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { logGAEvent } from '#/analytics';
import { NoDataPlaceHolder, RowGroup, ScrollPage, TickRow } from '#/components';
import { saveProfileSetting } from '#/flows/settings/saveProfileSetting';
import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { selectConfig, selectCurrentProfile } from '#/store/selectors';
import { type MultiChoice, multiChoices } from './multiChoices';
import { useMultiChoice } from './useMultiChoice';

/**
 * Each route passes its list under its own `source`, so either key may be missing.
 */
type Params = { [Source in MultiChoice['source']]?: string[] } | undefined;

/** Lets the viewer choose favourite genres or content languages, depending on the route. */
export function MultiChoicePage() {
  const text = useText();
  const { name, params } = useRoute<RouteProp<Record<keyof typeof multiChoices, Params>>>();
  const choice: MultiChoice = multiChoices[name];
  const profile = useAppSelector(selectCurrentProfile);
  // A configuration that is missing or lacks this list gives no items, and the page shows the
  // placeholder.
  const items = useAppSelector(selectConfig)?.config?.[choice.source] ?? [];
  const { selection, isLeaving, tap } = useMultiChoice({
    chosen: params?.[choice.source] ?? [],
    save: (next) => saveProfileSetting(profile, choice.field, next),
    failure: choice.failure,
  });

  // Each tap is logged, even one that changes nothing: with only "Drama" selected, a tap on it
  // keeps the selection but still sends the event.
  const onPress = (item: string) => {
    tap(item);
    logGAEvent(choice.event, { [choice.eventParameter]: item });
  };

  return (
    <ScrollPage title={text(choice.title)} isBusy={isLeaving}>
      {items.length === 0 ? (
        <NoDataPlaceHolder />
      ) : (
        <RowGroup>
          {items.map((item) => (
            <TickRow
              key={item}
              role="checkbox"
              label={text(item)}
              ticked={selection.includes(item)}
              onPress={() => onPress(item)}
            />
          ))}
        </RowGroup>
      )}
    </ScrollPage>
  );
}
