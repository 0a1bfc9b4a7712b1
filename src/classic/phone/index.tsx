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
import { CreateProfile } from './signIn/CreateProfile';
import { Login } from './signIn/Login';
import { Otp } from './signIn/Otp';
import { OtpSuccess } from './signIn/OtpSuccess';
import { SignUp } from './signIn/SignUp';

export const phonePages: ClassicPage[] = [
  { name: 'Landing', component: Landing },
  { name: 'Login', component: Login },
  { name: 'SignUp', component: SignUp },
  { name: 'Otp', component: Otp, isLaterStep: true },
  { name: 'CreateProfile', component: CreateProfile, isLaterStep: true },
  { name: 'OtpSuccess', component: OtpSuccess, isLaterStep: true },
  { name: 'SMARTLOGIN', component: SmartLogin },
  { name: 'MyAccount', component: MyAccount },
  { name: 'MyDevices', component: MyDevices },
  { name: 'Notifications', component: Notifications, options: { orientation: 'portrait' } },
  { name: 'BillingHistory', component: BillingHistory },
  { name: 'DeviceManagement', component: DeviceManagement },
  { name: 'Player', component: Player, needsTitle: true, options: fullScreenOptions },
  { name: 'Playing', component: Playing, isLaterStep: true, options: fullScreenOptions },
];
