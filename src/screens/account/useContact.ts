import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { type ContactInformation, getContactInformation } from '#/services/account';
import { useLatest } from '#/services/latest';
import { useAppSelector } from '#/store';
import { selectCurrentProfile } from '#/store/selectors';

/** What the account knows of its owner: anew each time the page comes back from one that changes it. */
export function useContact() {
  const latest = useLatest();
  const profileId = useAppSelector(selectCurrentProfile)?.profileId ?? '';
  const [contact, setContact] = useState<ContactInformation>();
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');

  const refresh = useCallback(async () => {
    try {
      setContact(await latest(getContactInformation(profileId)));
      setState('ready');
    } catch {
      setState('failed');
    }
  }, [latest, profileId]);

  const reload = useCallback(() => {
    setState('loading');
    refresh();
  }, [refresh]);
  useFocusEffect(reload);

  return { contact, state, reload, refresh };
}
