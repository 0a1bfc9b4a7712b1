import { type ParamListBase, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { GradientHeader, Loader, LoadFailure } from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { findAccess } from '#/flows/subscription';
import { type Resume, useResume } from '#/flows/title/useResume';
import { fetchTitle } from '#/flows/title/useTitle';
import { findEpisode, playerParams } from '#/flows/title/useWatch';
import { openAboveHome } from '#/navigation/navigationRef';
import { type SoldTitle, useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { isRefusal } from '#/services/failures';
import { useFetched } from '#/services/fetching/fetched';

/** `params` is undefined if the viewer can't watch, for example because they must sign in or pay first. */
async function findPlayable(title: SoldTitle, findRecent: Resume['findRecent']) {
  const { contentData, seasons } = await fetchTitle(title);
  const isSeries = contentData.contentType === V3_CONTENT_TYPE.SERIES;
  const episode = isSeries ? await findEpisode(seasons, seasons[0], await findRecent()) : undefined;
  const canPlay =
    (!isSeries || episode) && (await findAccess({ ...contentData, episode })) === 'play';
  return { params: canPlay ? playerParams(contentData, episode) : undefined };
}

/** Opens the classic player with a film, or with the episode at which the viewer continues a series. */
export function Player() {
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const { contentId = '', contentType = '' } = useRouteParams<'SideDoor'>();
  const { findRecent } = useResume({ contentId, contentType });
  const { answer, failure, reload } = useFetched(() =>
    findPlayable({ contentId, contentType }, findRecent),
  );

  const isRefused = isRefusal(failure);

  useEffect(() => {
    if (answer?.params) navigation.replace('Playing', answer.params);
    // The details page says what the viewer has to do before watching, or that the film or series doesn't exist.
    else if (answer || isRefused) {
      openAboveHome(routeNames.DETAILS_PAGE, { contentId, contentType });
    }
  }, [answer, isRefused, navigation, contentId, contentType]);

  return (
    <>
      <GradientHeader />
      {failure && !isRefused ? (
        <LoadFailure isWholePage onRetry={reload} />
      ) : (
        <Loader overlay={false} />
      )}
    </>
  );
}
