/*
 * Keeps the name, the photo and the visible layout in one place and hands them to two scenes,
 * which report changes through callbacks. Nothing typed or chosen is therefore lost when the
 * layout switches. Saving and deleting go through `useProfileChanges`, which also supplies the
 * props of the `OtpModal` at the end. Deletion has to pass the `ProfileModal` first.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { formColumn, GradientHeader, GradientWrapper, normalize } from '#/components';
import { OtpModal } from '#/components/otp';
import { FadeIn } from '#/components/surfaces/FadeIn';
import { useText } from '#/localisation';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { useSwipeBack } from '#/navigation/useSwipeBack';
import { useBack } from '#/platform/focus';
import { useFetched } from '#/services/fetching/fetched';
import { getAvatarList } from '#/services/profiles';
import { store } from '#/store';
import { selectProfileList } from '#/store/selectors';
import { AddEditProfileScene } from './AddEditProfileScene';
import { ProfileModal } from './ProfileModal';
import { SelectProfileImage } from './SelectProfileImage';
import { useProfileChanges } from './useProfileChanges';

type Layout = 'pictures' | 'name';

/** Shows either the name or the pictures to choose from. For a new profile, the pictures come first. */
export function AddEditProfile() {
  const text = useText();
  const { bottom } = useSafeAreaInsets();
  const { profileId } = useRouteParams<'AddEditProfile'>();
  // Read once and without a subscription, so a later change in the store can't turn "edit" into
  // "add" while the page is open. A missing or unknown `profileId` gives undefined, which stands
  // for a new profile.
  const [profile] = useState(() =>
    selectProfileList(store.getState()).find(({ id }) => id === profileId),
  );
  /** A stack: the last layout is visible, "back" returns to the one before it. */
  const [layouts, setLayouts] = useState<Layout[]>([profile ? 'name' : 'pictures']);
  const [name, setName] = useState(profile?.profileName ?? '');
  const [photo, setPhoto] = useState(profile?.profilePhoto);
  // Fetched here, so that the pictures aren't fetched again each time their layout opens.
  const pictures = useFetched(getAvatarList);
  const [isDeleting, setDeleting] = useState(false);
  const { save, remove, isBusy, otpSheet } = useProfileChanges(profile);

  const navigation = useAppNavigation();
  // Also the `key` of `FadeIn`, so each switch mounts a new one.
  const layout = layouts.at(-1);
  // Undefined while the stack holds one layout. The header's back button, `useBack`,
  // `useSwipeBack` and `onProceed` all depend on it.
  const former = layouts.at(-2);
  // For a new profile: ['pictures'], after "proceed" ['pictures', 'name'], after a press on the
  // photo ['pictures', 'name', 'pictures']. "Proceed" then goes back to ['pictures', 'name'] and
  // doesn't add a fourth entry.
  const open = (next: Layout) => setLayouts([...layouts, next]);
  // Call it only while `former` exists, because it would otherwise empty the stack.
  const goBack = () => setLayouts(layouts.slice(0, -1));
  useBack(() => {
    // False leaves "back" to the navigation. The focus check matters because a page stays mounted
    // under the pages opened above it.
    if (!former || !navigation.isFocused()) return false;
    goBack();
    return true;
  });

  useSwipeBack(!former);

  // Closes the confirmation before the deletion starts, so that it doesn't cover what follows.
  const confirmDeletion = () => {
    setDeleting(false);
    remove();
  };

  return (
    <GradientWrapper>
      <GradientHeader
        title={text(profile ? 'edit_profile' : 'add_profile')}
        onBackPress={former && goBack}
      />
      <FadeIn key={layout} style={[styles.layout, { paddingBottom: bottom + normalize(20) }]}>
        {layout === 'pictures' ? (
          <SelectProfileImage
            avatars={pictures.answer}
            hasFailed={pictures.hasFailed}
            onRetry={pictures.reload}
            chosen={photo}
            onChoose={setPhoto}
            onProceed={() => (former ? goBack() : open('name'))}
          />
        ) : (
          <AddEditProfileScene
            name={name}
            photo={photo}
            onChangeName={setName}
            onPressPhoto={() => open('pictures')}
            isBusy={isBusy}
            onSave={() => save({ profileName: name, profilePhoto: photo })}
            onDelete={profile && !profile.isDefaultProfile ? () => setDeleting(true) : undefined}
          />
        )}
      </FadeIn>
      <ProfileModal
        visible={isDeleting}
        name={name}
        photo={photo}
        onKeep={() => setDeleting(false)}
        onDelete={confirmDeletion}
      />
      <OtpModal {...otpSheet} />
    </GradientWrapper>
  );
}

/**
 * `gap` comes after the spread, so it replaces one from `formColumn`.
 */
const styles = StyleSheet.create({
  layout: { ...formColumn, flex: 1, gap: 0 },
});
