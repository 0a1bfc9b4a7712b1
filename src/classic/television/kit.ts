import { televisionForms } from '#/components';

/**
 * Televisions load these components before a classic page opens. A normal import would put them into the first load of
 * every device. On phones they are undefined.
 */
export const { ConfirmationModal, focus, GradientPage, QrCode, TvButton, TvRadio, useRemote } =
  televisionForms.get() as typeof import('#/components/television');
