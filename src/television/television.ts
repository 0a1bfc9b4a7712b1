/**
 * The television's side of the app, in one file that phones never load. One, because whatever two separately loaded
 * files have in common ends up in everybody's first load.
 */
import { televisionForms } from '#/components';
import * as kit from '#/components/television';

televisionForms.set(kit);

export { TvStackNavigator } from './TvStackNavigator';
