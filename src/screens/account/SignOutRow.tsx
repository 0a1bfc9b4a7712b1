/*
 * Offers a signed-in viewer the way out: a press starts the `confirmSignOut` flow. For guests it
 * renders nothing, not even the empty group.
 */
import { Icon, ListRow, RowGroup } from '#/components';
import { confirmSignOut } from '#/flows/signOut';
import { useText } from '#/localisation';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';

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
