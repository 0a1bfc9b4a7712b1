/*
 * Edits the birth date as three separate texts and joins them into one date for saving.
 * `FieldForm` and the keyboard's submit key share one `save`.
 */
import { useState } from 'react';
import { gaEvents } from '#/analytics';
import { BirthDateField } from '#/components/fields/BirthDateField';
import { useText } from '#/localisation';
import { useRouteParams } from '#/navigation/params';
import { birthDateOf } from '#/utils/birthDate';
import { FieldForm } from './FieldForm';
import { useFieldUpdate } from './useFieldUpdate';

export function UpdateDOB() {
  const text = useText();
  // "1990-04-07" starts the fields with 1990, 04 and 07. Without a stored date all three start
  // empty.
  const [year = '', month = '', day = ''] =
    useRouteParams<'UpdateAccount'>().value?.split('-') ?? [];
  const [parts, setParts] = useState({ day, month, year });
  const { update, isBusy } = useFieldUpdate({
    success: gaEvents.ACCOUNT_DOB_SUCCESS,
    failure: gaEvents.ACCOUNT_DOB_FAILURE,
  });
  // Only `undefined` marks the field as wrong. Another empty result merely keeps the form from
  // being saved.
  const dateOfBirth = birthDateOf(parts);
  const save = () => dateOfBirth && update({ dateOfBirth });

  return (
    <FieldForm canSave={!!dateOfBirth} isBusy={isBusy} onUpdate={save}>
      <BirthDateField
        label={text('DOB')}
        value={parts}
        onChange={setParts}
        hasError={dateOfBirth === undefined}
        autoFocus
        onSubmitEditing={save}
      />
    </FieldForm>
  );
}
