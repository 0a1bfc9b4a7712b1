import { televisionForms } from '#/components';

/**
 * The television's side of the kit. It is there by the time that these pages open; an import would make it part of
 * everybody's first load. Phones, which have no use for it, find nothing here.
 */
export const { ConfirmationModal, focus, GradientPage, QrCode, TvButton, TvRadio, useRemote } =
  televisionForms.get() as typeof import('#/components/television');
