import { televisionForms } from '#/components';

/**
 * Only televisions load these components, before they open the classic pages. A normal import would put the components
 * into the first load of every device. On phones they are undefined.
 */
export const { ConfirmationModal, focus, GradientPage, QrCode, TvButton, TvRadio, useRemote } =
  televisionForms.get() as typeof import('#/components/television');
