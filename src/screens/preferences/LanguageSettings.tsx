/*
 * Lists the current app language and, for a signed-in viewer, the settings of the profile, each
 * with a link to the page that changes it. Each time the page gets the focus it fetches the
 * languages and the profiles again, so a choice made on one of those pages shows up on return. The
 * rows read from the store and pass the current value on as a route parameter.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ListRow, RowGroup, ScrollPage } from '#/components';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { getLanguageList } from '#/services/configuration';
import { appLanguage } from '#/services/language';
import { getProfileList } from '#/services/profiles';
import { useAppSelector } from '#/store';
import {
  selectConfig,
  selectCurrentProfile,
  selectIsSignedIn,
  selectProfileList,
} from '#/store/selectors';
import { isSameLanguage } from '#/utils/languages';

/** Returns the name that speakers use for the app's language, such as "Kiswahili". */
function useAppLanguageName() {
  const languages = useAppSelector((state) => state.auth.languagesList);
  const current = languages.find(({ languageCode }) => isSameLanguage(languageCode, appLanguage()));
  // The name also falls back to "English" while the language list is empty or lacks the app's
  // language.
  return current?.webAppLanguageName ?? 'English';
}

/** The page fetches the profile list when it gets the focus, so the list is newer than `selectCurrentProfile`. */
function useSavedProfile() {
  const profileId = useAppSelector(selectCurrentProfile)?.profileId;
  // Undefined while the list doesn't contain the current profile; the page then shows its fallback
  // values.
  return useAppSelector(selectProfileList).find(({ id }) => id === profileId);
}

export function LanguageSettings() {
  const text = useText();
  const { navigate } = useAppNavigation();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const appLanguageName = useAppLanguageName();
  const profile = useSavedProfile();
  const offeredQualities = useAppSelector(selectConfig)?.config?.videoQuality;
  // Starts as false for a signed-out viewer, for whom no profile is fetched that could end the
  // wait. It never returns to true, so later visits refresh without blocking the page.
  const [isWaiting, setWaiting] = useState(isSignedIn);

  useFocusEffect(
    useCallback(() => {
      getLanguageList().catch(() => {});
      if (!isSignedIn) return;
      // The error is swallowed before `finally`, so a failed request also ends the wait and the
      // page opens with what is known.
      getProfileList()
        .catch(() => {})
        .finally(() => setWaiting(false));
    }, [isSignedIn]),
  );

  // `||` also replaces an empty string. The result serves both as the text key of the row and as
  // the parameter of the next page.
  const audioLanguage = profile?.audioLanguage || 'none';
  const subtitleLanguage = profile?.subtitleLanguage;
  // A profile without a quality shows the first one that the configuration offers; without a
  // configuration the row has no value.
  const videoQuality = profile?.videoQuality ?? offeredQualities?.[0];
  // The genres travel under the key `genre`, which is the `source` that `multiChoices` names for
  // them.
  const { languages, genres } = profile ?? {};

  return (
    <ScrollPage title={text('settings')} isBusy={isWaiting && !profile}>
      <RowGroup>
        <ListRow
          label={text('app_language')}
          value={appLanguageName}
          onPress={() => navigate(routeNames.APP_LANGUAGE)}
        />
        {isSignedIn && (
          <>
            <ListRow
              label={text('audio_language')}
              value={text(audioLanguage)}
              onPress={() => navigate(routeNames.AUDIO_LANGUAGE, { audioLanguage })}
            />
            <ListRow
              label={text('subtitle_language')}
              value={text(subtitleLanguage || 'off')}
              onPress={() => navigate(routeNames.SUBTITLE_LANGUAGE, { subtitleLanguage })}
            />
            <ListRow
              label={text('videoTrack')}
              value={videoQuality}
              onPress={() => navigate(routeNames.VIDEO_QUALITY, { videoQuality })}
            />
            <ListRow
              label={text('language')}
              value={languages?.map((name) => text(name)).join(', ')}
              onPress={() => navigate(routeNames.LANGUAGE_SETTING, { languages })}
            />
            <ListRow
              label={text('genre')}
              value={genres?.map((name) => text(name)).join(', ')}
              onPress={() => navigate(routeNames.GENERS, { genre: genres })}
            />
          </>
        )}
      </RowGroup>
    </ScrollPage>
  );
}
