/*
 * Shows a sheet in which the viewer types a one-time code, has it checked and can ask for another.
 * `OtpModal` owns the sheet and the call that confirms the code, while `OtpEntry` owns the boxes,
 * the last failure and the newest request id. A typed code goes through `verify` to `confirmOtp`.
 * The resulting proof closes the sheet and then reaches `step.onOtpSuccess`, whereas a failure
 * goes to `refuse`. A resend replaces the request id that the next check uses.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { gaEvents, logGAEvent } from '#/analytics';
import { FLOW_TYPE } from '#/constants/account';
import { useRichText, useText } from '#/localisation';
import { failureText, isRefusal, type ServiceFailure } from '#/services/failures';
import { useOneCall } from '#/services/fetching/oneCall';
import type { PinProof } from '#/services/pinProof';
import { isPhoneNumber } from '#/utils/identifier';
import { RoundButton } from '../buttons/RoundButton';
import { TextLink } from '../buttons/TextLink';
import { Sheet } from '../dialogs/Sheet';
import { CodeBoxes } from '../fields/CodeBoxes';
import { OtpTimer } from '../fields/OtpTimer';
import { useCodeEntry } from '../fields/useCodeEntry';
import { Loader } from '../loading/Loader';
import { AlertText } from '../texts/AlertText';
import { colors, FONTS, typography } from '../theme/themeTokens';
import { confirmOtp, isOtpLimit, type OtpStep, showOtpFailure } from './otpStep';
import { useOtpResend } from './useOtpResend';

export interface OtpModalProps {
  visible: boolean;
  onClose: () => void;
  /**
   * While this is undefined the sheet has no content. `useOtpRequest` sets it once a code was sent
   * and keeps it after closing.
   */
  step?: OtpStep;
  /** The service's id for the code that was sent. */
  requestId?: string;
}

/** Text keys for `useText`. All other flow types use `enter_otp_proceed`. */
const titles: Partial<Record<OtpStep['flowType'], string>> = {
  SIGN_UP: 'otp_to_verify',
  DELETE_ACCOUNT: 'delete_account',
};

/** Asks the viewer for the one-time code that `useOtpRequest` has requested. */
export function OtpModal({ visible, onClose, step, requestId }: OtpModalProps) {
  const text = useText();
  // Held here and not in `OtpEntry`, because `close` has to know whether a check is under way.
  const confirmation = useOneCall();
  // The sheet stays open while a code is being confirmed, because an error message would appear in it.
  const close = () => confirmation.isBusy || onClose();
  return (
    <Sheet
      visible={visible}
      onClose={close}
      title={text((step && titles[step.flowType]) ?? 'enter_otp_proceed')}
    >
      {step && (
        <OtpEntry
          // Without this key, a sheet that opens again while it fades out would still show the former code.
          key={requestId}
          step={step}
          requestId={requestId}
          confirmation={confirmation}
          onClose={onClose}
        />
      )}
    </Sheet>
  );
}

type OtpEntryProps = {
  step: OtpStep;
  requestId?: string;
  confirmation: ReturnType<typeof useOneCall>;
  /**
   * The caller's `onClose` without the busy check of `close`. The cancel link therefore has its
   * own `disabled={isBusy}`.
   */
  onClose: () => void;
};

function OtpEntry({ step, requestId, confirmation, onClose }: OtpEntryProps) {
  const text = useText();
  const richText = useRichText();
  const { run, isBusy } = confirmation;
  const [failure, setFailure] = useState<ServiceFailure>();
  // A ref, because `verify` needs the id that is current when it runs, and a new id changes
  // nothing on the screen. `confirmOtp` sends it along with the code for a PIN or a smart card.
  const newestRequestId = useRef(requestId);
  const isNewContact = step.flowType === FLOW_TYPE.SIGN_UP;
  const isDeletion = step.flowType === FLOW_TYPE.DELETE_ACCOUNT;
  const isRefused = isRefusal(failure);

  // A limit is reported in a dialog after `onClose`, so it leaves `failure` unset; other failures
  // appear inside the sheet. `entry` is declared further down, which works because this function
  // runs after the render has finished.
  const refuse = (reason: ServiceFailure) => {
    logOtpEvent(step, 'failure', { error: reason.message });
    step.onOtpFailed?.(reason);
    if (isOtpLimit(reason)) {
      onClose();
      showOtpFailure(reason);
      return;
    }
    setFailure(reason);
    // After a network failure the code stays in the boxes: it may be right, and the viewer can send it again.
    if (isRefusal(reason)) entry.clear();
  };

  // The `try` covers just the check, so an error thrown by `onOtpSuccess` is not reported as a
  // failed code. The old failure is reset first, which removes its message while the new check
  // runs.
  const verify = async (code: string) => {
    logOtpEvent(step, 'enter');
    setFailure(undefined);
    let proof: PinProof;
    try {
      proof = await run(() => confirmOtp(code, step, newestRequestId.current));
    } catch (reason) {
      return refuse(reason as ServiceFailure);
    }
    logOtpEvent(step, 'success');
    onClose();
    step.onOtpSuccess(proof);
  };

  // `SIGN_UP` gets no `onComplete`: the viewer confirms with the button, which that flow shows
  // from the start. In the other flows a complete code is checked without a press.
  const entry = useCodeEntry({
    focusAfter: 1000,
    onComplete: isNewContact ? undefined : verify,
    onEmpty: () => setFailure(undefined),
  });

  const { canResend, resend } = useOtpResend(step, {
    onSent: ({ requestId: newest, isLast }) => {
      // Stored before the callbacks run, so that a check started from now on refers to the newest
      // code.
      newestRequestId.current = newest;
      logOtpEvent(step, 'resend');
      if (isLast) step.onOtpResentFailed?.();
      else step.onOtpResentSuccess?.();
    },
    onRefused: step.onOtpResentFailed,
    onLimit: onClose,
  });

  // The keyboard can submit while the button is disabled, so both conditions are checked here too.
  const onVerifyPress = () => {
    if (entry.isComplete && !isBusy) verify(entry.code);
  };

  // The boxes are emptied before the request, since digits typed for the former code do not belong
  // to the new id. They stay empty if the resend fails.
  const onResendPress = () => {
    entry.clear();
    return resend();
  };

  // `SIGN_UP` shows progress in its button, the other flows in the loader. Those get a button
  // after a failure that is not a refusal, and lose it again when `verify` resets `failure`.
  return (
    <>
      {isDeletion && <Text style={styles.warning}>{text('delete_account_warning')}</Text>}
      <Text style={styles.explanation}>
        {richText(isNewContact ? 'we_have_sent_otp' : sentTo(step), {
          address: <Text style={styles.identifier}>{step.userName}</Text>,
        })}
        {isNewContact && `\n${text('verify_otp_to_process')}`}
      </Text>
      <CodeBoxes
        entry={entry}
        label={text('enter_otp')}
        error={isRefused}
        onTouch={() => isRefused && setFailure(undefined)}
        onSubmitEditing={onVerifyPress}
      />
      <View style={styles.outcome}>
        {isBusy && !isNewContact && <Loader overlay={false} />}
        {failure && !isBusy && (
          <AlertText style={styles.error}>
            {isRefused && !failure.envelope?.message ? text('invalid_otp') : failureText(failure)}
          </AlertText>
        )}
      </View>
      {(isNewContact || (failure && !isRefused)) && (
        <RoundButton
          text={text(entry.isComplete ? 'verify' : 'proceed')}
          disabled={!entry.isComplete || isBusy}
          loading={isBusy}
          onPress={onVerifyPress}
        />
      )}
      {canResend && <OtpTimer resendOtp={onResendPress} />}
      {isDeletion && <TextLink label={text('cancel')} onPress={onClose} disabled={isBusy} />}
    </>
  );
}

const sentTo = (step: OtpStep) => (isPhoneNumber(step) ? 'otp_send_mobile' : 'otp_send_email');

/**
 * A missing name means that nothing is logged. For `SIGN_UP`, for example, 'enter' and 'success'
 * have no effect.
 */
const otpEvents: Partial<
  Record<OtpStep['flowType'], Partial<Record<'enter' | 'success' | 'failure' | 'resend', string>>>
> = {
  SIGN_UP: {
    failure: gaEvents.ACCOUNT_MOBILENUMBER_FAILURE,
    resend: gaEvents.ACCOUNT_MOBILENUMBER_OTP_RESEND,
  },
  DELETE_ACCOUNT: {
    enter: gaEvents.DELETE_ACCOUNT_OTP_ENTER,
    success: gaEvents.DELETE_ACCOUNT_SUCCESS,
    failure: gaEvents.DELETE_ACCOUNT_FAILURE,
    resend: gaEvents.DELETE_ACCOUNT_OTP_RESEND,
  },
};

/** Flow types without an entry in `otpEvents` log their events in the callbacks of their `OtpStep`. */
function logOtpEvent(
  { flowType }: OtpStep,
  what: 'enter' | 'success' | 'failure' | 'resend',
  parameters?: object,
) {
  const name = otpEvents[flowType]?.[what];
  if (name) logGAEvent(name, { ...parameters });
}

/**
 * `outcome` reserves the height of one paragraph line, so that there is room before the loader or
 * an error appears.
 */
const styles = StyleSheet.create({
  explanation: {
    ...typography.paragraph,
    textAlign: 'center',
  },
  warning: {
    ...typography.label,
    lineHeight: typography.paragraph.lineHeight,
    textAlign: 'center',
  },
  identifier: { color: colors.text, fontFamily: FONTS.ROBOTO_BOLD },
  outcome: {
    minHeight: typography.paragraph.lineHeight,
    alignItems: 'center',
    justifyContent: 'center',
  },
  error: {
    ...typography.body,
    color: colors.dangerText,
    textAlign: 'center',
  },
});
