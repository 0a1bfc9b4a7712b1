import { type ClassicPage, ClassicStack } from '../ClassicStack';
import { BillingHistory } from './account/BillingHistory';
import { DeviceManagement } from './account/DeviceManagement';
import { MyAccount } from './account/MyAccount';
import { MyDevices, Notifications } from './account/PlainPages';
import { Landing } from './Landing';
import { SmartLogin } from './SmartLogin';

const pages: ClassicPage[] = [
  { name: 'Landing', component: Landing },
  { name: 'SMARTLOGIN', component: SmartLogin },
  { name: 'MyAccount', component: MyAccount },
  { name: 'MyDevices', component: MyDevices },
  { name: 'Notifications', component: Notifications, options: { orientation: 'portrait' } },
  { name: 'BillingHistory', component: BillingHistory },
  { name: 'DeviceManagement', component: DeviceManagement },
];

export const ClassicPages = () => <ClassicStack pages={pages} />;
