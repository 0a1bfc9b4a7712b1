/**
 * The kit's television side, in one file that phones never load. One, because whatever two separately loaded
 * files have in common ends up in everybody's first load.
 */
export { focus, useRemote } from '#/platform/focus/remote';
export { ConfirmationModal } from './ConfirmationModal';
export { GradientPage } from './GradientPage';
export { LoaderBackdrop } from './LoaderBackdrop';
export { MessageDialog } from './MessageDialog';
export { NoInternetPage } from './NoInternetPage';
export { Page, type PageProps } from './Page';
export { QrCode } from './QrCode';
export { ResendOtp } from './ResendOtp';
export { showLoggedInSuccessfullyToast } from './showLoggedInSuccessfullyToast';
export { TvButton } from './TvButton';
export { TvDialog } from './TvDialog';
export { TvPlaceHolderImage } from './TvPlaceHolderImage';
export { TvRadio } from './TvRadio';
export { UpdateDialog } from './UpdateDialog';
