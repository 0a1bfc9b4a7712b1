/**
 * The interface kit's components for televisions. They are loaded as one file, which phones never load. If each was
 * loaded separately, the bundler would move the code that they share into every device's first load.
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
