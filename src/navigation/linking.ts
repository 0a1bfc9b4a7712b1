import {
  findFocusedRoute,
  type LinkingOptions,
  type ParamListBase,
} from '@react-navigation/native';
import { addressPrefix, addressSuffix } from '#/platform/startAddress';
import { routeNames } from './routes';

/**
 * Keeps the browser's address and history in step with the open page. Parameters stay out of the
 * address: some hold tokens. The pages of titles and channels are the exception, their addresses can be opened again.
 */
function addressOf(name: string, params: Record<string, unknown> = {}) {
  const { contentType, contentId } = params;
  const isContent = name === routeNames.DETAILS_PAGE || name === routeNames.LIVE_DETAILS;
  if (isContent && contentType && contentId) {
    return `details/${encodeURIComponent(`${contentType}`)}/title/${encodeURIComponent(`${contentId}`)}`;
  }
  const isHome = name === routeNames.SPLASH || !Object.values<string>(routeNames).includes(name);
  return isHome ? '' : name;
}

export const linking: LinkingOptions<ParamListBase> | undefined =
  addressPrefix === null
    ? undefined
    : {
        prefixes: [],
        // Every start goes through the splash screen; links are followed from there.
        getStateFromPath: () => undefined,
        getPathFromState: (state) => {
          const route = findFocusedRoute(state);
          const page = route ? addressOf(route.name, route.params as Record<string, unknown>) : '';
          return `${addressPrefix}${page}${addressSuffix}`;
        },
      };
