/**
 * Everything for televisions, in one file that phones never load. If televisions loaded several files, the bundler
 * would move their shared code into the first bundle, which phones load, too.
 */
import { televisionForms } from '#/components';
import * as kit from '#/components/television';

televisionForms.set(kit);

export { TvStackNavigator } from './TvStackNavigator';
