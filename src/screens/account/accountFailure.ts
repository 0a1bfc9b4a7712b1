import { failureToast, refusalToast } from '#/components';
import { getText } from '#/localisation';
import { errorCodes } from '#/services/endpoints';
import { ServiceFailure } from '#/services/failures';

/** Tells why a change was refused. `taken` is the key of the text for what belongs to another account. */
export function accountFailureToast(failure: unknown, taken = 'this_email_phone_already_exist') {
  const isTaken = failure instanceof ServiceFailure && failure.errorCode === errorCodes.ERR_100_300;
  if (isTaken) refusalToast(getText(taken));
  else failureToast(failure);
}
