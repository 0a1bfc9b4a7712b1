/**
 * One dynamic import of this file loads the components and the pages of televisions. With two dynamic imports, the
 * bundler would move the code that they share into the main bundle, which phones load, too.
 */
import { televisionForms } from '#/components';
import * as kit from '#/components/television';

televisionForms.set(kit);

export { TvStackNavigator } from './TvStackNavigator';
