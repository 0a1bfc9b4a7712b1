import { gaEvents } from '#/analytics';
import type { RouteParams } from '#/navigation/params';
import type { ContactInformation } from '#/services/readers/contact';
import { formatDay } from '#/utils/dates';

interface AccountFieldRow {
  /** Tells the `UpdateAccount` page what to edit, and is the text key of the row's label. */
  field: RouteParams['UpdateAccount']['field'];
  value?: string;
  /** The value formatted for display, if that differs from `value`. */
  written?: string;
  /** The e-mail address or phone number that the viewer signs in with can't be changed. */
  disabled: boolean;
  canBeUpdated: boolean;
  event: string;
}

export function getAccountDetails({
  name,
  email,
  phoneNumber,
  dateOfBirth,
  primaryLoginType,
  isPasswordExists,
}: ContactInformation): AccountFieldRow[] {
  return [
    {
      field: 'NAME',
      value: name,
      disabled: false,
      canBeUpdated: true,
      event: gaEvents.ACCOUNT_NAME_UPDATE,
    },
    {
      field: 'EMAIL',
      value: email,
      disabled: primaryLoginType !== 'phoneNumber',
      canBeUpdated: !!email || !phoneNumber,
      event: gaEvents.ACCOUNT_EMAIL_ADD,
    },
    {
      field: 'DOB',
      value: dateOfBirth,
      written: formatDay(dateOfBirth, 'MMMM'),
      disabled: false,
      canBeUpdated: !!dateOfBirth,
      event: gaEvents.ACCOUNT_DOB_UPDATE,
    },
    {
      field: 'MOBILE',
      value: phoneNumber,
      disabled: primaryLoginType !== 'email',
      canBeUpdated: !!phoneNumber || !email,
      event: gaEvents.ACCOUNT_MOBILENUMBER_UPDATE,
    },
    {
      field: 'PASSWORD',
      value: isPasswordExists ? '*********' : '',
      disabled: false,
      canBeUpdated: !!isPasswordExists,
      event: gaEvents.ACCOUNT_PASSWORD_UPDATE,
    },
  ];
}
