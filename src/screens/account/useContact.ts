/*
 * Provides the contact information of the account page, fetched whenever the screen gains focus
 * and overlaid with newer values from the store.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { getContactInformation } from '#/services/account';
import { useLatest } from '#/services/fetching/latest';
import type { ContactInformation } from '#/services/readers/contact';
import { useAppSelector } from '#/store';
import { selectCurrentProfile, selectProfileList, selectSubscriber } from '#/store/selectors';

export function useContact() {
  const latest = useLatest();
  const profileId = useAppSelector(selectCurrentProfile)?.profileId;
  const [contact, setContact] = useState<ContactInformation>();
  const [hasFailed, setFailed] = useState(false);

  // Must keep its identity between renders, because `useFocusEffect` runs again when its callback
  // changes. A failure sets only the flag, so contact information fetched earlier stays available.
  const refresh = useCallback(() => {
    setFailed(false);
    latest(getContactInformation()).then(setContact, () => setFailed(true));
  }, [latest]);
  useFocusEffect(refresh);

  // The store has the viewer's edits at once, so the page shows them before the contact information is fetched again.
  const { name, email, phoneNumber, dateOfBirth } = useAppSelector(selectSubscriber) ?? {};
  const hasPin = useAppSelector(selectProfileList).find(({ id }) => id === profileId)?.pinEnabled;
  // Nothing is merged before the first fetch, so callers never get a half-filled contact. With
  // `??`, a `hasPin` of false still replaces a fetched true.
  useEffect(() => {
    setContact(
      (known) =>
        known && {
          ...known,
          name: name ?? known.name,
          email: email ?? known.email,
          phoneNumber: phoneNumber ?? known.phoneNumber,
          dateOfBirth: dateOfBirth ?? known.dateOfBirth,
          isProfilePinExists: hasPin ?? known.isProfilePinExists,
        },
    );
  }, [name, email, phoneNumber, dateOfBirth, hasPin]);

  return { contact, hasFailed, refresh };
}
