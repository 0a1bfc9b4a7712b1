import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { gaEvents, logGAEvent } from '#/analytics';
import { FLOW_TYPE, LOGIN_FLOW_LAYOUTS } from '#/constants/account';
import { useIdentifierEntry } from '#/flows/signIn/useIdentifierEntry';
import { useSignInCall } from '#/flows/signIn/useSignInCall';
import { useAppNavigation } from '#/navigation/params';
import { isPhoneNumber } from '#/utils/identifier';
import { useSignUpForm } from './useSignUpForm';

type Layout = Exclude<(typeof LOGIN_FLOW_LAYOUTS)[keyof typeof LOGIN_FLOW_LAYOUTS], 'DEFAULT'>;

/** What follows when a one-time code is confirmed. */
type CodeFlow = 'SIGN_IN' | 'SIGN_UP' | 'FORGOT';

/** The state that all steps of signing in share. */
export function useSignIn() {
  const navigation = useAppNavigation();
  const call = useSignInCall();
  const identifier = useIdentifierEntry();
  const signUpForm = useSignUpForm();
  const [currentLayout, setLayout] = useState<Layout>(LOGIN_FLOW_LAYOUTS.login);
  const [flowType, setFlowType] = useState<CodeFlow>(FLOW_TYPE.SIGN_UP);
  /** The backend sends this token when it confirms the one-time code, and requires it to set a new password. */
  const resetToken = useRef('');

  const { clear } = identifier;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only runs when the page gets the focus
  useFocusEffect(useCallback(clear, []));

  /** Cancels the former step's request, whose response would otherwise change the next step. */
  const setCurrentLayout = (next: Layout) => {
    call.cancel();
    setLayout(next);
  };

  const recoverPassword = () => {
    if (identifier.error) clear();
    setCurrentLayout(LOGIN_FLOW_LAYOUTS.forgotPassword);
  };

  const goBack = () => {
    if (currentLayout === LOGIN_FLOW_LAYOUTS.resetPassword)
      return setCurrentLayout(LOGIN_FLOW_LAYOUTS.forgotPassword);
    if (currentLayout === LOGIN_FLOW_LAYOUTS.signUp) logGAEvent(gaEvents.REGISTER_CANCEL);
    clear();
    setCurrentLayout(LOGIN_FLOW_LAYOUTS.login);
  };

  const showOtp = (flow: CodeFlow) => {
    setFlowType(flow);
    setCurrentLayout(LOGIN_FLOW_LAYOUTS.otp);
  };

  return {
    currentLayout,
    setCurrentLayout,
    showOtp,
    recoverPassword,
    goBack,
    close: navigation.goBack,
    isAtStart: currentLayout === LOGIN_FLOW_LAYOUTS.login,
    identifier,
    flowType,
    resetToken,
    signUpForm,
    ...call,
  };
}

export type SignIn = ReturnType<typeof useSignIn>;

/** For analytics events. */
export function contactParameters(identifier: SignIn['identifier']) {
  const isPhone = isPhoneNumber(identifier);
  const { userName } = identifier;
  return { email: isPhone ? '' : userName, mobile_number: isPhone ? userName : '' };
}
