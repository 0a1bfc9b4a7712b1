/*
 * Turns the steps of a search into analytics events. Requests and chosen suggestions go through
 * `recordEvent`, while queries, answers, failures and clicks go through `logGAEvent`. Queries,
 * answers and failures share the parameters that `parametersOf` builds from one `Asked` object, so
 * the events of a search carry the same details.
 */
import { cleverTapEvents, gaEvents, logGAEvent, recordEvent } from '#/analytics';
import type { CallbackData } from '#/components';
import type { SearchResults } from '#/services/search';

/** What analytics reports about a search. */
export interface Asked {
  query: string;
  byVoice?: boolean;
  /** The first suggestion below the search field when the viewer started the search. */
  suggestion?: string;
}

/**
 * The flags are sent as the strings 'true' and 'false'. `auto_complete` tells whether a suggestion
 * was on show, not whether it was chosen.
 */
const parametersOf = ({ query, byVoice = false, suggestion }: Asked) => ({
  search_string: query,
  voice_search: `${byVoice}`,
  auto_complete: `${suggestion !== undefined}`,
  auto_complete_text: suggestion,
});

export function reportRequest({ query, byVoice }: Asked) {
  recordEvent(cleverTapEvents.SEARCHED, {
    Keyword: query,
    AutoComplete: 'False',
    VoiceSearch: byVoice ? 'True' : 'False',
  });
}

/** Only for searches with a new text. `reportRequest` also reports changed filters and further pages of results. */
export function reportQuery(asked: Asked) {
  logGAEvent(asked.byVoice ? gaEvents.SEARCH_VOICE : gaEvents.SEARCH_TEXT, parametersOf(asked));
}

/**
 * One group with an item is enough to count as a result, whatever its `count` says. Without
 * `results`, as after a failed request, the search is logged as having none.
 */
export function reportAnswer(asked: Asked, results: SearchResults = {}) {
  const hasItems = Object.values(results).some(({ contents }) => contents?.length);
  logGAEvent(hasItems ? gaEvents.SEARCH_RESULT : gaEvents.NO_SEARCH_RESULT, parametersOf(asked));
}

export const reportFailure = (asked: Asked, error: unknown) =>
  logGAEvent(gaEvents.SEARCH_FAILURE, { ...parametersOf(asked), error: `${error}` });

export function reportClick({ title, id }: CallbackData, typed: string) {
  logGAEvent(gaEvents.SEARCH_RESULT_CLICK, {
    title_name: title,
    content_id: id,
    search_string: typed,
    voice_search: '',
    auto_complete: 'false',
    auto_complete_text: '',
  });
}

export function reportSuggestion({ title }: CallbackData, typed: string) {
  recordEvent(cleverTapEvents.SEARCHED, {
    Keyword: typed,
    AutoComplete: 'True',
    AutoCompleteText: title,
    VoiceSearch: 'False',
  });
}
