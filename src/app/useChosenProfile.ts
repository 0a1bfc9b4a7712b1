import { useCallback, useEffect } from 'react';
import { ResetStack } from '#/navigation/navigationRef';
import { routeNames } from '#/navigation/routes';
import { onAppInFront } from '#/platform/appState';
import { everyThreeMinutes, useWhileSeen } from '#/services/fetching/refresh';
import { getProfileList } from '#/services/profiles';
import { useAppSelector } from '#/store';
import { selectCurrentProfile, selectProfileList } from '#/store/selectors';

/** Opens the profile picker if the current profile was deleted, here or on another device. */
export function useChosenProfile() {
  const profileId = useAppSelector(selectCurrentProfile)?.profileId;
  const profiles = useAppSelector(selectProfileList);
  const isChosen = profileId !== undefined;
  const isGone = isChosen && profiles.length > 0 && !profiles.some(({ id }) => id === profileId);

  const ask = useCallback(() => {
    if (isChosen) getProfileList().catch(() => {});
  }, [isChosen]);
  // Not `useInFront`, which wouldn't call `ask` while another page is open above the home page.
  useEffect(() => onAppInFront(ask), [ask]);
  useWhileSeen(everyThreeMinutes, ask);

  useEffect(() => {
    if (isGone) ResetStack(routeNames.MYPROFILES);
  }, [isGone]);
}
