import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { AccountIdentifier } from '#/utils/identifier';
import type { OnboardFlow } from './olderCodes';

interface Steps {
  [page: string]: object | undefined;
  Login: undefined;
  Otp: { flowType: OnboardFlow; identifier: AccountIdentifier };
  CreateProfile: { flowType: OnboardFlow; identifier: AccountIdentifier };
  OtpSuccess: { flowType: OnboardFlow };
}

export type StepParams<Name extends keyof Steps> = NonNullable<Steps[Name]>;

export const useSteps = () => useNavigation<NativeStackNavigationProp<Steps>>();

/** What a confirmed code brought for the page that sets a password. A token has no business among parameters. */
export const confirmed = { token: '' };
