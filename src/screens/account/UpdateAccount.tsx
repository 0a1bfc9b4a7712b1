/*
 * Shows the form for the account field named in the route parameters. The same parameters choose
 * between "update" and "add" in the title.
 */
import { ScrollPage } from '#/components';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { AddEmail } from './AddEmail';
import { UpdateDOB } from './UpdateDOB';
import { UpdateMobileNumber } from './UpdateMobileNumber';
import { UpdateName } from './UpdateName';
import { UpdatePassword } from './UpdatePassword';

const forms = {
  NAME: UpdateName,
  EMAIL: AddEmail,
  DOB: UpdateDOB,
  MOBILE: UpdateMobileNumber,
  PASSWORD: UpdatePassword,
};

export function UpdateAccount() {
  const text = useText();
  const { field, canBeUpdated } = useRouteParams<'UpdateAccount'>();
  // Without a `field` there is no form, and the page consists of its title alone.
  const Form = field && forms[field];
  return (
    <ScrollPage title={`${text(canBeUpdated ? 'update' : 'add')} ${text(field)}`}>
      {Form && <Form />}
    </ScrollPage>
  );
}
