/*
 * Takes a new PIN twice and saves it when both entries are complete and equal. Saving needs the
 * proof left behind by the PIN check or the one-time code, which is taken over once when the page
 * opens. Whether a PIN exists decides which service call is used and whether a time limit runs.
 * The page closes after saving, when the time is up or when there is no proof.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import {
  AlertText,
  applyCustomToast,
  CodeBoxes,
  colors,
  failureToast,
  GradientButton,
  normalize,
  twoToneGradient,
  typography,
  useCodeEntry,
  useCountdown,
} from '#/components';
import { PIN_VALIDATION_LENGTH } from '#/constants/account';
import { useText } from '#/localisation';
import { useAppNavigation, useRouteParams } from '#/navigation/params';
import { useOneCall } from '#/services/fetching/oneCall';
import { takePinProof } from '#/services/pinProof';
import { changeProfilePin, setProfilePin } from '#/services/profiles';
import { useAppSelector } from '#/store';
import { selectCurrentProfile, selectProfileList } from '#/store/selectors';
import { PinPage } from './PinPage';

/** Seconds in which a PIN can be set after a one-time code was confirmed. */
const TIME_LIMIT = 300;

/**
 * `left` is in seconds: 300 gives "5:00" and 65 gives "1:05", where `padStart` adds the zero. At
 * the end `onEnded` closes the page.
 */
function TimeLeft({ onEnded }: { onEnded: () => void }) {
  const text = useText();
  const { left } = useCountdown(TIME_LIMIT, onEnded);
  const seconds = String(left % 60).padStart(2, '0');
  return (
    <Text role="timer" style={styles.note}>
      {text('set_pin_timing', { time: `${Math.floor(left / 60)}:${seconds}` })}
    </Text>
  );
}

/** Opens to set the first PIN of a profile, to replace a forgotten PIN, or to change the PIN. */
export function SetPin() {
  const text = useText();
  const navigation = useAppNavigation();
  // `isProfilePinExists` is also false for a forgotten PIN that was confirmed by a one-time code.
  // Without a `profileId`, the page works on the current profile.
  const { isProfilePinExists, profileId } = useRouteParams<'SetPin'>();
  const current = useAppSelector(selectCurrentProfile);
  const chosen = useAppSelector(selectProfileList).find(({ id }) => id === profileId);
  // The function itself is passed, so React calls it for the first render and not on later ones.
  // The proof then stays the same until the page closes.
  const [proof] = useState(takePinProof);
  const { run, isBusy } = useOneCall();

  // Declared before `pin`, which refers to it in `beside` and `onComplete`.
  const confirmation = useCodeEntry({
    length: PIN_VALIDATION_LENGTH,
    onComplete: () => Keyboard.dismiss(),
  });
  const pin = useCodeEntry({
    length: PIN_VALIDATION_LENGTH,
    focusAfter: 400,
    beside: confirmation,
    // Normally the focus moves on to the second field. If that is already full, because the viewer
    // came back to correct the first, the keyboard closes instead.
    onComplete: () => {
      if (confirmation.isComplete) Keyboard.dismiss();
      else confirmation.boxes.input.current?.focus();
    },
  });
  const areComplete = pin.isComplete && confirmation.isComplete;
  // Two empty codes are equal too, so this counts only together with `areComplete`.
  const areEqual = pin.code === confirmation.code;

  // The timer or a late answer may call this when the page is no longer in front. Without the
  // check, `goBack` could close another page.
  const leave = () => {
    if (navigation.isFocused()) navigation.goBack();
  };

  const save = async () => {
    const id = profileId ?? current?.profileId;
    // Nothing is sent without a profile and a proof.
    if (id === undefined || !proof) return;
    const write = isProfilePinExists ? changeProfilePin : setProfilePin;
    try {
      // `profileId` and `pin` come after the spread, so they win over fields of the same name in
      // the proof.
      const { message } = await run(() => write({ ...proof, profileId: id, pin: pin.code }));
      applyCustomToast(message);
      leave();
    } catch (failure) {
      // The page stays open with both codes in place, so the viewer can press the button again.
      failureToast(failure);
    }
  };

  // A browser's "forward" button reopens this page without the `proof` that saving a PIN requires, so the page closes.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page opens
  useEffect(() => {
    if (!proof) leave();
  }, []);

  return (
    <PinPage
      title={text('set_pin')}
      explanation={text('enter_your_pin')}
      profile={chosen ?? current}
    >
      <View style={styles.entry}>
        <Text style={styles.label}>{text('set_pin')}</Text>
        <CodeBoxes entry={pin} label={text('set_pin')} masked />
      </View>
      <View style={styles.entry}>
        <Text style={styles.label}>{text('confirm_pin')}</Text>
        <CodeBoxes
          entry={confirmation}
          label={text('confirm_pin')}
          masked
          error={areComplete && !areEqual}
        />
      </View>
      <View style={styles.error}>
        {areComplete && !areEqual && (
          <AlertText style={[styles.note, styles.errorText]}>{text('confirm_pin_error')}</AlertText>
        )}
      </View>
      {!isProfilePinExists && <TimeLeft onEnded={leave} />}
      <GradientButton
        text={text('save')}
        colors={twoToneGradient}
        disabled={!areComplete || !areEqual}
        loading={isBusy}
        onPress={save}
        style={styles.save}
      />
    </PinPage>
  );
}

/**
 * `error` keeps the height of one line free, so the button below doesn't jump when a one-line
 * message appears.
 */
const styles = StyleSheet.create({
  entry: { gap: normalize(10), marginTop: normalize(8) },
  label: typography.label,
  error: { minHeight: typography.paragraph.lineHeight, justifyContent: 'center' },
  note: {
    ...typography.body,
    textAlign: 'center',
  },
  errorText: { color: colors.dangerText },
  save: { width: '100%', maxWidth: normalize(440), marginTop: normalize(8) },
});
