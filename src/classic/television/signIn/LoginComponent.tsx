import { useState } from 'react';
import { useBack } from '#/platform/focus';
import { useSteps } from '../../steps';
import { Password } from './Password';
import { ResetPassword } from './ResetPassword';
import { SignInTv } from './SignInTv';

/** Holds the typed e-mail address or phone number, so that it is kept when the viewer changes between the steps. */
export function LoginComponent() {
  const { isFocused } = useSteps();
  const [step, setStep] = useState<'account' | 'password' | 'reset'>('account');
  const [typed, setTyped] = useState('');

  useBack(() => {
    if (step === 'account' || !isFocused()) return false;
    setStep('account');
    return true;
  });

  if (step === 'password') return <Password account={typed} />;
  if (step === 'reset') return <ResetPassword typed={typed} onType={setTyped} />;
  return <SignInTv typed={typed} onType={setTyped} onStep={setStep} />;
}
