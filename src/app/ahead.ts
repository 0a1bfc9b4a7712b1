import { firstConfiguration } from '#/flows/start/firstAnswers';
import { installInterceptors } from '#/services/interceptors';

// `index.ts` imports this file first, so that the first requests are sent before the other modules are evaluated.
installInterceptors();
firstConfiguration.ask();
