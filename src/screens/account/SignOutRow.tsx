import { CommonModal, Icon, ListRow, RowGroup } from '#/components';
import { signOutLocally } from '#/flows/signOut';
import { useText } from '#/localisation';
import { fetchLogOut } from '#/services/signIn';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { within } from '#/utils/timing';

const LONGEST_WAIT = 1500;

/** Whoever wants to be signed out is, whatever the service makes of it and however long it takes. */
async function signOut() {
  await within(LONGEST_WAIT, fetchLogOut()).catch(() => {});
  signOutLocally();
}

const confirmSignOut = () =>
  CommonModal.show({
    title: 'signOut',
    description: 'are_you_sure_you_want_to_logout_now',
    confirmButtonText: 'yes',
    onPressConfirm: signOut,
    closeButtonText: 'cancel',
  });

export function SignOutRow() {
  const text = useText();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  if (!isSignedIn) return null;
  return (
    <RowGroup>
      <ListRow icon={<Icon name="Logout" />} label={text('signOut')} onPress={confirmSignOut} />
    </RowGroup>
  );
}
