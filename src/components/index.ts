/**
 * The interface kit that pages are built from. Everything exported here is part of the app's first load. Large
 * components are therefore not exported here, but loaded with `import()`.
 */

export { Button } from './buttons/Button';
export { Chip } from './buttons/Chip';
export { ChipRow } from './buttons/ChipRow';
export { FocusableButton, type FocusableButtonProps } from './buttons/FocusableButton';
export {
  GradientButton,
  quietFace,
  twoToneGradient,
} from './buttons/GradientButton';
export { IconButton } from './buttons/IconButton';
export { RoundButton } from './buttons/RoundButton';
export { RoundedButton } from './buttons/RoundedButton';
export { TabBar } from './buttons/TabBar';
export { TextLink } from './buttons/TextLink';
export { Card, ProgressBar } from './cards/Card';
export { CardGrid, gridGap, gridInset, useCardColumns } from './cards/CardGrid';
export { type CardSize, cardSizeOf } from './cards/cardSize';
export {
  type CallbackData,
  type CardRail,
  railParser,
} from './cards/railParser';
export { toggleFavourite } from './cards/toggleFavourite';
export { useNearEnd } from './cards/useNearEnd';
export { AppUpgradeModal } from './dialogs/AppUpgradeModal';
export { askBefore } from './dialogs/askBefore';
export { BlurModal } from './dialogs/BlurModal';
export { ChoiceSheet } from './dialogs/ChoiceSheet';
export { CommonModal } from './dialogs/CommonModal';
export { CustomModal } from './dialogs/CustomModal';
export { NoInternet } from './dialogs/NoInternet';
export { holdPlayerOpen } from './dialogs/openPlayers';
export { Sheet } from './dialogs/Sheet';
export { CodeBoxes } from './fields/CodeBoxes';
export { NewPasswordFields } from './fields/NewPasswordFields';
export { OtpTimer } from './fields/OtpTimer';
export { PasswordField } from './fields/PasswordField';
export { PhoneField } from './fields/PhoneField';
export { TextField } from './fields/TextField';
export { type CodeEntry, useCodeEntry } from './fields/useCodeEntry';
export { useCountdown } from './fields/useCountdown';
export { useNewPassword } from './fields/useNewPassword';
export { GradientHeader, headerHeight } from './headers/GradientHeader';
export { NavigationHeader, useEffectiveHeaderHeight } from './headers/NavigationHeader';
export { Icon } from './icons/Icon';
export type { IconName } from './icons/shapes';
export { TabIcon } from './icons/TabIcon';
export { EmptyNote } from './loading/EmptyNote';
export { ErrorBoundary } from './loading/ErrorBoundary';
export { Loader } from './loading/Loader';
export { LoadFailure } from './loading/LoadFailure';
export { lazyPage } from './loading/lazyPage';
export { NoDataPlaceHolder } from './loading/NoDataPlaceHolder';
export { pageLayout } from './loading/pageLayout';
export { ShimmerAnimator } from './loading/ShimmerAnimator';
export { PackBadge } from './packs/PackBadge';
export { AppLogo } from './pictures/AppLogo';
export { Avatar } from './pictures/Avatar';
export { PlaceHolderImage } from './pictures/PlaceHolderImage';
export { requestUrl } from './pictures/requestUrl';
export { ListRow } from './rows/ListRow';
export { RowGroup } from './rows/RowGroup';
export { TickRow } from './rows/TickRow';
export { BorderBoxGradient } from './surfaces/BorderBoxGradient';
export { GradientWrapper } from './surfaces/GradientWrapper';
export { pictureShade } from './surfaces/pictureShade';
export { ScrollPage } from './surfaces/ScrollPage';
export { televisionForms } from './televisionForms';
export { AlertText } from './texts/AlertText';
export { formColumn, listColumn, tabBarHeight, touchArea } from './theme/measures';
export * from './theme/scaling';
export {
  type Theme,
  ThemeProvider,
  ThemeStore,
  useTenantTheme,
  useTheme,
} from './theme/ThemeProvider';
export { COLORS, colors, FONTS, textSizes, typography } from './theme/themeTokens';
export { ToastHost } from './toasts/ToastHost';
export { applyCustomToast, failureToast, refusalToast } from './toasts/toast';
