/**
 * Entry point of the television's part of the app, which phones never load. It is a single bundle, because modules that
 * two lazily loaded bundles share end up in the first load of every device.
 */
import { televisionForms } from '#/components';
import * as kit from '#/components/television';

televisionForms.set(kit);

export { TvStackNavigator } from './TvStackNavigator';
