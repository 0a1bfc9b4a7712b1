/**
 * The interface kit's components for televisions, in one file that phones never load. If each component was loaded
 * separately, the bundler would move their shared code into the first load of every device.
 */
export { focus, useRemote } from '#/platform/focus/remote';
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
