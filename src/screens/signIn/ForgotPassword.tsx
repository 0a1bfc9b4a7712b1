/*
 * Takes an identifier and starts a password reset with it. Pressing proceed sends two backend
 * requests inside `signIn.run`, both with the captcha proof from `withProof`, and then moves the
 * shared `signIn` flow on to the one-time code with `FLOW_TYPE.FORGOT`. A failure keeps the viewer
 * on this step, and `tellWhy` turns it into a dialog or the general display for code failures.
 */
import { gaEvents, logGAEvent } from '#/analytics';
import { CommonModal } from '#/components';
import { showOtpFailure } from '#/components/otp';
import { FLOW_TYPE, LOGIN_FLOW_LAYOUTS } from '#/constants/account';
import { IdentifierForm } from '#/flows/signIn/IdentifierForm';
import { PageLinks } from '#/flows/signIn/PageLinks';
import { useText } from '#/localisation';
import { hasErrorCode } from '#/services/errorCodes';
import { fetchSignInWithOTPUpdated, forgotPassword } from '#/services/signIn';
import { identifierBody } from '#/utils/identifier';
import { StepCard } from './StepCard';
import { useCaptcha } from './useCaptcha';
import { contactParameters, type SignIn } from './useSignIn';

/** The first step of a password reset. `OtpScreen` and `ResetPassword` follow. */
export function ForgotPassword({ signIn }: { signIn: SignIn }) {
  const text = useText();
  const { identifier } = signIn;
  const { withProof, captcha, isCaptchaOn } = useCaptcha(signIn.cancel);

  const tellWhy = (failure: unknown) => {
    // No account exists for this identifier, so a reset is pointless. Confirming leads to the
    // `login` layout, because that step sends new identifiers on to sign-up.
    if (hasErrorCode(failure, 'ERR_100_301')) {
      CommonModal.show({
        title: 'id_not_exist',
        description: 'register_to_amivo',
        confirmButtonText: 'proceed_to_register',
        onPressConfirm: () => {
          CommonModal.hide();
          signIn.setCurrentLayout(LOGIN_FLOW_LAYOUTS.login);
        },
        closeButtonText: 'close',
      });
    } else {
      showOtpFailure(failure);
    }
  };

  const onProceed = async () => {
    const contact = contactParameters(identifier);
    logGAEvent(gaEvents.FORGOT_PASSWORD_INITIATE, contact);
    try {
      await signIn.run(() =>
        withProof(async (proof) => {
          // `withProof` runs this callback again with a new proof if the backend refuses the
          // captcha, so the body is built anew for each attempt. A refusal of the second request
          // therefore repeats `forgotPassword` too.
          const body = { ...identifierBody(identifier), ...proof };
          await forgotPassword(body);
          await fetchSignInWithOTPUpdated(body);
        }),
      );
      logGAEvent(gaEvents.FORGOT_PASSWORD_OTP_ENTER, contact);
      signIn.showOtp(FLOW_TYPE.FORGOT);
    } catch (failure) {
      tellWhy(failure);
    }
  };

  return (
    <StepCard title={text('forgotPassword')} info={text('forgot_password_text_updated')}>
      <IdentifierForm identifier={identifier} onProceed={onProceed} isBusy={signIn.isBusy} />
      {isCaptchaOn && (
        <PageLinks
          before="protected_by_recaptcha"
          links={[
            ['Privacy_Policy', 'PRIVACY_POLICY'],
            ['terms_of_services', 'TERMS_AND_CONDITIONS'],
          ]}
          between="and"
          after="apply_small"
        />
      )}
      {captcha}
    </StepCard>
  );
}
