import { televisionForms } from '#/components';

/** Importing these directly would put them into the first load of every device. On phones they are undefined. */
export const { focus, GradientPage, QrCode, TvButton, TvRadio, useRemote } =
  televisionForms.get() as typeof import('#/components/television');
