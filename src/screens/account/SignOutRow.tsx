import { CommonModal, Icon, ListRow, RowGroup } from '#/components';
import { signOut } from '#/flows/signOut';
import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

const confirmSignOut = () =>
  CommonModal.show({
    title: 'signOut',
    description: 'are_you_sure_you_want_to_logout_now',
    confirmButtonText: 'yes',
    onPressConfirm: () => signOut(),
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
