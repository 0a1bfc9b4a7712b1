/*
 * Gathers the phone pages of the classic design into one list of `ClassicPage` entries, which pair
 * a route name with its component and any flags or screen options.
 */
import { fullScreenOptions } from '#/navigation/pageOptions';
import type { ClassicPage } from '../ClassicStack';
import { BillingHistory } from './account/BillingHistory';
import { DeviceManagement } from './account/DeviceManagement';
import { MyAccount } from './account/MyAccount';
import { MyDevices, Notifications } from './account/PlainPages';
import { Landing } from './Landing';
import { Player } from './player/Player';
import { Playing } from './player/Playing';
import { SmartLogin } from './SmartLogin';
import { CreateProfileScreen } from './signIn/CreateProfileScreen';
import { LoginComponent } from './signIn/LoginComponent';
import { MobileOtpView } from './signIn/MobileOtpView';
import { OtpSuccessScreen } from './signIn/OtpSuccessScreen';
import { SignUpScreen } from './signIn/SignUpScreen';

/**
 * Other code refers to these names as plain strings: `MyAccount` opens `BillingHistory`, `Player`
 * replaces itself with `Playing`, and `SmartLogin` passes on `SMARTLOGIN`. Rename both ends
 * together. `Playing` depends on the params that `Player` works out first, whereas `Player` needs
 * only the `contentId` and `contentType` of its route.
 */
export const phonePages: ClassicPage[] = [
  { name: 'Landing', component: Landing },
  { name: 'Login', component: LoginComponent },
  { name: 'SignUp', component: SignUpScreen },
  { name: 'Otp', component: MobileOtpView, isLaterStep: true },
  { name: 'CreateProfile', component: CreateProfileScreen, isLaterStep: true },
  { name: 'OtpSuccess', component: OtpSuccessScreen, isLaterStep: true },
  { name: 'SMARTLOGIN', component: SmartLogin },
  { name: 'MyAccount', component: MyAccount },
  { name: 'MyDevices', component: MyDevices },
  { name: 'Notifications', component: Notifications, options: { orientation: 'portrait' } },
  { name: 'BillingHistory', component: BillingHistory },
  { name: 'DeviceManagement', component: DeviceManagement },
  { name: 'Player', component: Player, needsTitle: true, options: fullScreenOptions },
  { name: 'Playing', component: Playing, isLaterStep: true, options: fullScreenOptions },
];
