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

/** For `setPassword`. It isn't a route parameter, because the navigation state must not contain tokens. */
export const passwordAccess = { token: '' };
