import { televisionForms } from '#/components';

/**
 * A normal import would put these components into the first load of every device. So they are read from
 * `televisionForms`, which televisions fill when the app starts. On phones they are undefined.
 */
export const { ConfirmationModal, focus, GradientPage, QrCode, TvButton, TvRadio, useRemote } =
  televisionForms.get() as typeof import('#/components/television');
