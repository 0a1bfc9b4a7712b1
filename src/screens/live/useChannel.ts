/*
 * Fetches the channel that the route's ids point to and returns it as `opened`, with the failure
 * and a reload.
 */
import type { RouteParams } from '#/navigation/params';
import { useFetched } from '#/services/fetching/fetched';
import { fetchOpenedChannel } from '#/services/guide';

export type { OpenedChannel } from '#/services/guide';

export function useChannel(ids: RouteParams['LiveDetails']) {
  const { answer, failure, reload } = useFetched(() => fetchOpenedChannel(ids));
  return { opened: answer, failure, reload };
}
