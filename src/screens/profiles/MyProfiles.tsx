/*
 * Shows the profiles from the store while a request refreshes them, and sends a press either to
 * the edit page or towards opening the profile. Opening takes two steps: the press stores the id
 * in `picked` and asks for a fresh list, then an effect opens the profile once loading has ended.
 * A profile with a PIN goes through the PIN page, and another one becomes current at once. A
 * failure leads to a toast, to the retry view or to a local sign-out, depending on what is already
 * known.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { gaEvents, logGAEvent } from '#/analytics';
import {
  AppLogo,
  BorderBoxGradient,
  Button,
  failureToast,
  GradientWrapper,
  Icon,
  IconButton,
  LoadFailure,
  normalize,
  typography,
  WINDOW_HEIGHT,
} from '#/components';
import { FadeIn } from '#/components/surfaces/FadeIn';
import { followIntention } from '#/flows/followIntention';
import { confirmSignOut, signOutLocally } from '#/flows/signOut';
import { firstProfiles } from '#/flows/start/firstAnswers';
import { useText } from '#/localisation';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { useBack } from '#/platform/focus';
import { ServiceFailure } from '#/services/failures';
import { useFetched } from '#/services/fetching/fetched';
import { store, useAppSelector } from '#/store';
import { selectConfig, selectCurrentProfile, selectProfileList } from '#/store/selectors';
import type { ProfileRecord } from '#/store/types';
import { makeProfileCurrent } from './makeProfileCurrent';
import { AddProfileTile, ProfileItem, TileSkeleton } from './ProfileTiles';

/** Call this before `makeProfileCurrent`, which replaces the former profile in the store. */
function reportPick({ id, profileName, isDefaultProfile }: ProfileRecord) {
  // `??` replaces only a missing name, so an empty one is reported as it is.
  const profile = {
    profile_id: id,
    profile: profileName ?? 'N/A',
    default_profile: isDefaultProfile ? 'Yes' : 'No',
  };
  logGAEvent(gaEvents.WHO_IS_WATCHING_SELECTED, profile);
  // With no former profile, or with the same one picked again, only the first event is logged.
  // Going from profile "a" to "b" logs both.
  const former = selectCurrentProfile(store.getState())?.profileId;
  if (former && former !== id) logGAEvent(gaEvents.SWITCH_PROFILE, profile);
}

/** "Who is watching?": opens for signed-in viewers when the app starts, and after each sign-in. */
export function MyProfiles() {
  const text = useText();
  const { top, bottom } = useSafeAreaInsets();
  const navigation = useAppNavigation();
  const { fromNavHeader } = useRouteParams<'MyProfiles'>();
  // Read from the store, so that known profiles are visible before the request is answered.
  const profiles = useAppSelector(selectProfileList);
  // Undefined means that no choice is waiting. The tile with this id shows the loader.
  const [picked, setPicked] = useState<string>();
  const { answer, failure, isLoading, reload } = useFetched(firstProfiles.take);
  // Status 400 leads to a sign-out only while there is no answer. The same failure during a reload
  // doesn't count as long as an earlier answer is still held.
  const isViewerUnknown =
    !answer && failure instanceof ServiceFailure && failure.httpStatus === 400;
  // If the store already has profiles, they stay visible despite a failure. The retry view and the
  // sign-out button are for an empty list.
  const hasFailed = profiles.length === 0 && !!failure;
  // Counts as 0 until the configuration is there, which hides the tile for adding. With a limit of
  // 5, four profiles still show that tile and five don't.
  const { numberOfProfiles = 0 } = useAppSelector(selectConfig)?.config ?? {};
  const [isEditing, setEditing] = useState(false);

  const current = useAppSelector(selectCurrentProfile)?.profileId;
  // Without a current profile in the list nothing matches, so the page doesn't count as locked.
  const isLocked = profiles.some(({ id, pinEnabled }) => id === current && pinEnabled);
  // Going back keeps the current profile, so it is only allowed if that profile has no PIN.
  const mayGoBack = fromNavHeader && !isLocked;
  // True stops "back". The focus check leaves "back" alone while the PIN page or the edit page
  // lies on top.
  useBack(() => !mayGoBack && navigation.isFocused());

  // Called by the effect below with the record from the refreshed list, not with the one that was
  // pressed.
  const open = (profile: ProfileRecord) => {
    // Comes before the branch, so a locked profile is reported before its PIN has been checked.
    reportPick(profile);
    if (profile.pinEnabled) {
      // Only the id is passed on. The PIN page finds the profile in the store and makes it current
      // itself after the right PIN.
      navigation.navigate(routeNames.PIN_VALIDATION, { profileId: profile.id });
    } else {
      // The PIN page uses the same order: first the profile becomes current, then the app moves
      // on.
      makeProfileCurrent(profile);
      followIntention();
    }
  };

  // Signing out is a side effect, so it must not happen during rendering. It runs when the flag
  // turns true, not again on each render.
  useEffect(() => {
    if (isViewerUnknown) signOutLocally();
  }, [isViewerUnknown]);

  // Opens the picked profile after the list was fetched again, because the profile may have a PIN by now.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each choice
  useEffect(() => {
    // While the list loads, the choice just waits; the effect runs again when `isLoading` turns
    // false. This needs `reload` to have raised `isLoading` by the first run, or the old list
    // would be used.
    if (picked === undefined || isLoading) return;
    // Cleared before the checks that follow, so each choice is used up once and the tile's loader
    // ends even if nothing opens.
    setPicked(undefined);
    // Meanwhile the viewer may have begun to edit a profile or to add one.
    if (isEditing || !navigation.isFocused()) return;
    // A failure comes before a match, so a profile isn't opened from an outdated list. One that
    // has vanished from the list isn't opened either.
    const profile = profiles.find(({ id }) => id === picked);
    if (failure) failureToast(failure);
    else if (profile) open(profile);
  }, [picked, isLoading]);

  // If a request is already running, the choice waits for that one. A press on another tile in the
  // meantime replaces `picked`, so the last press wins.
  const onPressProfile = ({ id }: ProfileRecord) => {
    setPicked(id);
    if (!isLoading) reload();
  };

  // The edit page looks the profile up by this id when it opens.
  const onPressEditProfileIcon = ({ id }: ProfileRecord) =>
    navigation.navigate(routeNames.ADD_EDIT_PROFILE, { profileId: id });

  const onPressAddProfileButton = () => {
    logGAEvent(gaEvents.ADD_PROFILE_INITIATE);
    // Without a `profileId` the page starts as a new profile.
    navigation.navigate(routeNames.ADD_EDIT_PROFILE, {});
  };

  return (
    <GradientWrapper>
      <ScrollView
        contentContainerStyle={[
          styles.page,
          { paddingTop: top + WINDOW_HEIGHT * 0.07, paddingBottom: bottom + normalize(24) },
        ]}
      >
        <AppLogo style={styles.logo} />
        <View style={styles.card}>
          <BorderBoxGradient>
            <View style={styles.heading}>
              <Text role="heading" style={styles.title}>
                {text('who_is_watching')}
              </Text>
              {mayGoBack && (
                <IconButton
                  icon="Close"
                  label={text('close')}
                  onPress={navigation.goBack}
                  style={styles.close}
                />
              )}
            </View>
            {hasFailed ? (
              <LoadFailure onRetry={reload} />
            ) : profiles.length === 0 && !answer ? (
              <View aria-busy aria-label={text('please_wait')} style={styles.tiles}>
                <TileSkeleton />
                <TileSkeleton />
                <TileSkeleton />
                <TileSkeleton />
              </View>
            ) : (
              <FadeIn style={styles.tiles}>
                {profiles.map((profile) => (
                  <ProfileItem
                    key={profile.id}
                    profile={profile}
                    isEditing={isEditing}
                    isBusy={profile.id === picked}
                    onPress={isEditing ? onPressEditProfileIcon : onPressProfile}
                  />
                ))}
                {profiles.length < numberOfProfiles && (
                  <AddProfileTile onPress={onPressAddProfileButton} />
                )}
              </FadeIn>
            )}
            <View style={styles.footer}>
              {profiles.length > 0 && (
                <Button onPress={() => setEditing(!isEditing)} style={styles.action}>
                  {!isEditing && <Icon name="Edit" size={normalize(18)} />}
                  <Text style={styles.actionText}>{text(isEditing ? 'done' : 'edit_profile')}</Text>
                </Button>
              )}
              {hasFailed && (
                <Button onPress={confirmSignOut} style={styles.action}>
                  <Icon name="Logout" size={normalize(18)} />
                  <Text style={styles.actionText}>{text('signOut')}</Text>
                </Button>
              )}
            </View>
          </BorderBoxGradient>
        </View>
      </ScrollView>
    </GradientWrapper>
  );
}

/**
 * The fixed height of `footer` keeps the card from changing size when the buttons come and go.
 * `close` is absolute, so the title stays centred, and the title's side padding keeps long text
 * away from it.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', paddingHorizontal: normalize(16) },
  logo: { width: normalize(120), height: normalize(44) },
  card: { width: '100%', maxWidth: normalize(480) },
  heading: { justifyContent: 'center', marginTop: normalize(24) },
  close: { position: 'absolute', right: 0 },
  title: {
    ...typography.title,
    paddingHorizontal: normalize(32),
    textAlign: 'center',
  },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: normalize(8) },
  footer: { height: normalize(64), alignItems: 'center' },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(8),
    paddingVertical: normalize(10),
    paddingHorizontal: normalize(20),
    borderRadius: normalize(6),
  },
  actionText: typography.label,
});
