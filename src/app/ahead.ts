import { firstConfiguration } from '#/flows/start/firstAnswers';
import { installInterceptors } from '#/services/interceptors';

// `index.ts` loads this file before all others: the platform answers while the app is being evaluated.
installInterceptors();
firstConfiguration.ask();
