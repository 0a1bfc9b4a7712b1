import type { ClassicPage } from '../ClassicStack';
import { GettingStartedTv } from './GettingStartedTv';

export const televisionPages: ClassicPage[] = [
  { name: 'GettingStarted', component: GettingStartedTv },
];
