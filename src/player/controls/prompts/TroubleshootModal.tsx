/*
 * Collects an issue type, contact details and feedback, and hands them to `reportIssue`. There are
 * two variants: with `knownIssues` the form is short, otherwise the issues are fetched. Typing
 * checks a field at once and stores the result in `errors`; `submit` then asks `findMistake`,
 * which relies on those stored results and adds the checks for missing input. The form closes
 * after the report has gone through `run`.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  AlertText,
  colors,
  IconButton,
  LoadFailure,
  normalize,
  normalizeHeight,
  RoundButton,
  TextField,
  TickRow,
  textSizes,
  typography,
} from '#/components';
import { SIGN_IN } from '#/constants/account';
import { useText } from '#/localisation';
import { useFetched } from '#/services/fetching/fetched';
import { useOneCall } from '#/services/fetching/oneCall';
import { getTroubleShootIssueList } from '#/services/support';
import { useAppSelector } from '#/store';
import { selectIsSignedIn, selectSubscriber } from '#/store/selectors';
import { validateData } from '#/utils/validation';
import { usePlayer } from '../../PlayerContext';
import { reportIssue } from '../../reportIssue';

type Issue = Awaited<ReturnType<typeof getTroubleShootIssueList>>[number];

type Field = 'name' | 'email' | 'mobileNumber' | 'feedback';
/**
 * Holds text keys, not translated messages. A field without a mistake may be absent or undefined.
 */
type Errors = Partial<Record<Field | 'issueType', string>>;

/** Accepts numbers with or without a country code, also in groups such as "0712 345 678". */
const isPhoneNumber = (typed: string) => /^(\+|00)?\d{9,12}$/.test(typed.replace(/[\s().-]/g, ''));

/** Returns the text key of an error message, or undefined if `typed` is valid. */
function errorOf(field: Field, typed: string) {
  // Empty is not a mistake here, so clearing an optional field also clears its message.
  // `findMistake` looks for missing names and email addresses.
  if (!typed) return undefined;
  if (field === 'email' && !validateData('email_only', typed)) return SIGN_IN.EMAIL_ERROR;
  if (field === 'mobileNumber' && !isPhoneNumber(typed)) return SIGN_IN.VALIDATION_TEXT;
}

type TroubleshootModalProps = {
  onClose: () => void;
  /** Set by the classic player, whose form is shorter and doesn't fetch the list of issues from the backend. */
  knownIssues?: Issue[];
};

/** A form in which the viewer reports a problem with the video. */
export function TroubleshootModal({ onClose, knownIssues }: TroubleshootModalProps) {
  const text = useText();
  // The report is about what played when the form was opened, not about a live programme that begins meanwhile.
  const [player] = useState(usePlayer());
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const subscriber = useAppSelector(selectSubscriber);
  const { run, isBusy } = useOneCall();
  // An empty array counts as true, so it gives the short form too, though with no issue to choose.
  const isShort = !!knownIssues;
  // Hooks can't be called conditionally, so the short form answers with an empty list instead of
  // skipping the call.
  const { answer, hasFailed, reload } = useFetched(async () =>
    isShort ? [] : getTroubleShootIssueList(),
  );
  // Empty until the fetch has an answer. Nothing can be chosen until then, so `submit` stops at
  // the missing issue.
  const issues = knownIssues ?? answer ?? [];
  const [issueType, setIssueType] = useState<string>();
  const [errors, setErrors] = useState<Errors>({});
  // Read once, when the form opens; a later change of the subscriber doesn't refill the fields.
  // The values filled in here are not checked by `errorOf` unless the viewer edits them.
  const [form, setForm] = useState({
    name: subscriber?.name ?? '',
    email: subscriber?.email ?? '',
    mobileNumber: subscriber?.phoneNumber ?? '',
    feedback: '',
  });

  // Merges, so messages of other fields stay. An undefined value removes a message, and an empty
  // object changes nothing.
  const tell = (error: Errors) => setErrors((former) => ({ ...former, ...error }));

  const field = (name: Field, label: string) => ({
    label: text(label),
    autoFocus: false,
    disableFullscreenUI: true,
    value: form[name],
    error: text(errors[name]),
    // Checks at each change, so a half-typed email address already shows its message, which goes
    // once the address is valid.
    onChangeText(typed: string) {
      setForm((former) => ({ ...former, [name]: typed }));
      tell({ [name]: errorOf(name, typed) });
    },
  });

  // Undefined means that the form can be sent. An empty object means that it can't, but that the
  // messages on screen already say why.
  function findMistake(): Errors | undefined {
    if (!issueType) return { issueType: 'select_the_issue' };
    // Entries left as undefined don't count: with `{ name: undefined, email: 'some_key' }` this is
    // true because of the email alone.
    const wrong = Object.values(errors).some(Boolean);
    // Signed-in viewers may leave the name and the email empty, but a mistake in what they typed
    // still stops them.
    if (isSignedIn || wrong) return wrong ? {} : undefined;
    // Reports one field at a time: if both are empty, the name gets the message now and the email
    // at the next attempt.
    const missing = (['name', 'email'] as const).find((name) => !form[name]);
    return missing && { [missing]: 'please_provide_details' };
  }

  async function submit() {
    const mistake = findMistake();
    if (mistake) {
      tell(mistake);
      return;
    }
    // The short form hides the contact fields from signed-in viewers, but the values filled in at
    // the start are still sent. The phone number goes out as typed, with its spaces.
    const { name: userName, email: emailId, mobileNumber: phoneNumber, feedback } = form;
    // The classic form sends the time as a text. It is always English, because the support staff reads it.
    const loggedDate = isShort ? dayjs().format('h:mm A') : undefined;
    await run(() =>
      reportIssue(
        player,
        { issueType, userName, emailId, phoneNumber, feedback, loggedDate },
        isShort ? 'your_query_has_been_raised_to_our_support_team' : undefined,
      ),
    );
    // Reached only if `run` doesn't reject; otherwise the form stays open with what was typed.
    onClose();
  }

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      style={styles.page}
      contentContainerStyle={styles.content}
    >
      <View style={styles.heading}>
        <Text role="heading" style={styles.title}>
          {text(isShort ? 'report_issue' : 'experiencing_video_troubles')}
        </Text>
        <IconButton preferredFocus icon="Close" label={text('close')} onPress={onClose} />
      </View>
      {!isShort && <Text style={styles.note}>{text('mivo_customer_service')}</Text>}
      <View style={styles.columns}>
        {!(isShort && isSignedIn) && (
          <View style={styles.column}>
            <TextField {...field('name', 'name')} />
            <TextField {...field('email', 'email')} editable={!subscriber?.email} />
            <TextField
              {...field('mobileNumber', 'mobile_number_optional')}
              keyboardType="phone-pad"
            />
          </View>
        )}
        <View style={styles.column}>
          <View style={styles.issueType}>
            <Text style={styles.label}>{text('issue_type')}</Text>
            {hasFailed && <LoadFailure onRetry={reload} />}
            <View role="radiogroup" aria-label={text('issue_type')} style={styles.issues}>
              {issues.map(({ issueTypeName, issueValue }) => (
                <TickRow
                  key={issueTypeName}
                  label={issueValue}
                  ticked={issueTypeName === issueType}
                  onPress={() => {
                    setIssueType(issueTypeName);
                    // The message must go together with the choice, because `findMistake` counts
                    // it among the wrong entries and would keep refusing the form.
                    tell({ issueType: undefined });
                  }}
                />
              ))}
            </View>
            {!!errors.issueType && (
              <AlertText style={styles.error}>{text(errors.issueType)}</AlertText>
            )}
          </View>
          {!isShort && (
            <TextField
              {...field('feedback', 'additional_feedback')}
              multiline
              autoCapitalize="sentences"
              height={normalizeHeight(90)}
            />
          )}
          <RoundButton text={text('submit')} onPress={submit} loading={isBusy} disabled={isBusy} />
        </View>
      </View>
    </ScrollView>
  );
}

/**
 * Two columns stand side by side if the row has room for 280 + 24 + 280 = 584 units, before
 * `normalize`; otherwise the second wraps below the first.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  content: { padding: normalize(24), gap: normalize(12) },
  heading: { flexDirection: 'row', justifyContent: 'space-between', gap: normalize(16) },
  title: {
    ...typography.heading,
    flex: 1,
  },
  note: {
    ...typography.body,
    fontSize: textSizes.small,
  },
  columns: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: normalize(24),
    marginTop: normalize(12),
  },
  column: { flexGrow: 1, flexBasis: normalize(280), gap: normalize(16) },
  issueType: { gap: normalize(8) },
  issues: { borderRadius: normalize(8), backgroundColor: colors.surface },
  label: typography.label,
  error: {
    ...typography.hint,
    color: colors.dangerText,
  },
});
