/*
 * Draws the account page from one loaded contact and sends the viewer on to the screen where a
 * single field is edited. The contact comes from `useContact`; `getAccountDetails` turns it into
 * rows, and the PIN, linked-account and deletion parts below read the same record or share the
 * same one-time-code request. Its code sheet is mounted here, once, so those parts only start a
 * request and never draw the sheet themselves. `LinkedAccounts` calls `refresh` after a change,
 * which brings the new state back down through `contact`.
 */
import { StyleSheet, View } from 'react-native';
import { logGAEvent } from '#/analytics';
import { LoadFailure, normalize, RowGroup, ScrollPage } from '#/components';
import { OtpModal, useOtpRequest } from '#/components/otp';
import { useText } from '#/localisation';
import { useAppNavigation } from '#/navigation/params';
import { routeNames } from '#/navigation/routes';
import { getAccountDetails } from './accountFields';
import { DeleteAccount } from './DeleteAccount';
import { LinkedAccounts } from './LinkedAccounts';
import { ProfilePin } from './ProfilePin';
import { RowWithButton } from './RowWithButton';
import { useContact } from './useContact';

export function AccountDetails() {
  const text = useText();
  const navigation = useAppNavigation();
  const { contact, hasFailed, refresh } = useContact();
  // Shared by `ProfilePin` and `DeleteAccount`, so that only one of them requests a one-time code at a time.
  const otp = useOtpRequest();

  // Loading, failure and content are told apart by two values. With no contact and no failure the
  // page is busy; a failure without a contact offers a retry. Once a contact is there its rows
  // stay, even if a later refresh fails.
  return (
    <ScrollPage
      title={text('account_Details')}
      isBusy={(!contact && !hasFailed) || otp.isRequesting}
      contentStyle={styles.page}
    >
      {hasFailed && !contact && <LoadFailure onRetry={refresh} />}
      {contact && (
        <>
          <RowGroup>
            {getAccountDetails(contact).map(
              ({ field, value, written, canBeUpdated, disabled, event }) => (
                <RowWithButton
                  key={field}
                  label={text(field)}
                  value={written ?? value}
                  action={text(canBeUpdated ? 'update' : 'add')}
                  disabled={disabled}
                  onPress={() => {
                    logGAEvent(event);
                    // The row may show `written`, but the update screen gets the raw `value`,
                    // since that is what the viewer edits.
                    navigation.navigate(routeNames.UPDATE_ACCOUNT, { field, value, canBeUpdated });
                  }}
                />
              ),
            )}
          </RowGroup>
          <ProfilePin otp={otp} isProfilePinExists={contact.isProfilePinExists} />
          <LinkedAccounts socialLoginTypes={contact.socialLoginTypes} onChanged={refresh} />
          <View style={styles.apart}>
            <DeleteAccount otp={otp} />
          </View>
        </>
      )}
      <OtpModal {...otp.otpSheet} />
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: normalize(24) },
  apart: { marginTop: normalize(16) },
});
