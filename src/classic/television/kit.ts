import { televisionForms } from '#/components';

/**
 * Components that only televisions load. They are loaded before these pages open; an import would put them into the
 * first load of every device. On phones, which don't open these pages, they are undefined.
 */
export const { ConfirmationModal, focus, GradientPage, QrCode, TvButton, TvRadio, useRemote } =
  televisionForms.get() as typeof import('#/components/television');
