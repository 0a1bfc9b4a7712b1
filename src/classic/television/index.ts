/*
 * Lists the television pages for the classic stack, each with the name by which other pages reach
 * it.
 */
import type { ClassicPage } from '../ClassicStack';
import { AccountInfo } from './AccountInfo';
import { GettingStartedTv } from './GettingStartedTv';
import { LanguageScreen } from './LanguageScreen';
import { SignUpTv } from './SignUpTv';
import { CreateProfileScreen } from './signIn/CreateProfileScreen';
import { LoginComponent } from './signIn/LoginComponent';
import { OtpSuccessScreen } from './signIn/OtpSuccessScreen';
import { TvOtpView } from './signIn/TvOtpView';

/**
 * The names must match those passed to `navigate`, `replace` and `popTo`, such as 'Login' and
 * 'GettingStarted'. The pages marked `isLaterStep` are the ones that `Steps` gives parameters, so
 * they can't be opened without a flow.
 */
export const televisionPages: ClassicPage[] = [
  { name: 'Login', component: LoginComponent },
  { name: 'Otp', component: TvOtpView, isLaterStep: true },
  { name: 'CreateProfile', component: CreateProfileScreen, isLaterStep: true },
  { name: 'OtpSuccess', component: OtpSuccessScreen, isLaterStep: true },
  { name: 'SignUp', component: SignUpTv },
  { name: 'Language', component: LanguageScreen },
  { name: 'AccountInfo', component: AccountInfo },
  { name: 'GettingStarted', component: GettingStartedTv },
];
