/*
 * Lets the viewer write a support ticket with an email address, a subject and a message. All three
 * values live in one `form` object, and `field` connects each input to its entry. Sending passes
 * the whole object to `createTicket` through `useOneCall`, whose `isBusy` locks the button
 * meanwhile.
 */
import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { applyCustomToast, GradientButton, normalize, refusalToast, TextField } from '#/components';
import { useText } from '#/localisation';
import { failureText, ServiceFailure } from '#/services/failures';
import { useOneCall } from '#/services/fetching/oneCall';
import { createTicket } from '#/services/support';
import { useAppSelector } from '#/store';
import { selectSubscriber } from '#/store/selectors';

export function SupportForm() {
  const text = useText();
  const email = useAppSelector(selectSubscriber)?.email ?? '';
  // The email of the subscriber is only the initial value: the viewer can change it, and a later
  // change in the store doesn't overwrite it.
  const [form, setForm] = useState({ email, subject: '', message: '' });
  const { run, isBusy } = useOneCall();
  // These refs let the keyboard's submit key move the focus from email to subject, and from
  // subject to message.
  const subject = useRef<TextInput>(null);
  const message = useRef<TextInput>(null);

  // The name must be a key of `form`, as it selects both the value shown and the entry that typing
  // changes.
  const field = (name: keyof typeof form, label: string) => ({
    label: text(label),
    'aria-label': `${text(label)} input`,
    isRequired: true,
    autoFocus: false,
    value: form[name],
    // Merges into the former state, so typing in one field keeps the other two.
    onChangeText: (typed: string) => setForm((former) => ({ ...former, [name]: typed })),
  });

  const send = async () => {
    try {
      const answer = await run(() => createTicket(form));
      // Runs only after success, so a failed ticket keeps its text for another try. The email
      // stays for the next ticket.
      setForm((sent) => ({ ...sent, subject: '', message: '' }));
      applyCustomToast(answer.message);
    } catch (failure) {
      // Shows the error code, by which the support staff can find the cause.
      const code = failure instanceof ServiceFailure ? failure.errorCode : undefined;
      // Failures of other kinds have no code, and the toast then gets `undefined`.
      refusalToast(failureText(failure), code);
    }
  };

  return (
    <>
      <TextField
        {...field('email', 'emailID')}
        keyboardType="email-address"
        autoComplete="email"
        onSubmitEditing={() => subject.current?.focus()}
      />
      <TextField
        {...field('subject', 'subject')}
        ref={subject}
        autoCapitalize="sentences"
        onSubmitEditing={() => message.current?.focus()}
      />
      <TextField
        {...field('message', 'message')}
        ref={message}
        multiline
        autoCapitalize="sentences"
        height={normalize(130)}
      />
      <GradientButton
        text={text('send')}
        onPress={send}
        loading={isBusy}
        disabled={isBusy || Object.values(form).some((typed) => !typed)}
        end={{ x: 1, y: 1 }}
      />
    </>
  );
}
