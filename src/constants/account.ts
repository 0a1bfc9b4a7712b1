/** The purposes of a one-time code, as the service names them. */
export const FLOW_TYPE = {
  SIGN_IN: 'SIGN_IN',
  SIGN_UP: 'SIGN_UP',
  FORGOT: 'FORGOT',
  DELETE_ACCOUNT: 'DELETE_ACCOUNT',
  DELETE_PROFILE: 'DELETE_PROFILE',
  SMART_CARD_ADD: 'SMART_CARD_ADD',
  PIN_VALIDATION: 'PIN_VALIDATION',
  UPDATE_PROFILE: 'UPDATE_PROFILE',
} as const;

/**
 * The `flowType` parameter of the routes "Otp", "CreateProfile" and "OtpSuccess".
 * @public
 */
export const USER_ONBOARD_FLOWS = {
  SIGN_IN: 'SIGN_IN',
  SIGN_UP: 'SIGN_UP',
  FORGOT_PASSWORD: 'FORGOT_PASSWORD',
} as const;

/** The steps of the sign-in page. */
export const LOGIN_FLOW_LAYOUTS = {
  default: 'DEFAULT',
  login: 'LOGIN',
  signUp: 'SIGN_UP',
  password: 'PASSWORD',
  forgotPassword: 'FORGOT_PASSWORD',
  resetPassword: 'RESET_PASSWORD',
  otp: 'OTP',
} as const;

export const USERNAME_TYPE = { email: 'EMAIL', phone: 'PHONE' } as const;

/** Options of the sign-in pages. Only `showRegistration` has an effect. */
export const LOGIN_CONFIG = {
  loginWithPassword: true,
  loginWithOTP: true,
  showRegistration: true,
  useCaptchaOnLogin: false,
  usePhoneSigninSignup: true,
  passwordRegexVar: 'REGEX_ONE',
} as const;

export const PIN_VALIDATION_LENGTH = 4;
export const NAME_MAX_LENGTH = 25;
export const PASSWORD_MAX_LENGTH = 16;

interface SignUpField {
  id: 'name' | 'dateOfBirth' | 'password' | 'confirmPassword';
  /** A text key for `useText`. */
  label: string;
  type: 'string' | 'date' | 'password';
  isRequired: boolean;
}

/** @public */
export const SIGNUP_FIELDS: readonly SignUpField[] = [
  { id: 'name', label: 'signUpName', type: 'string', isRequired: true },
  { id: 'dateOfBirth', label: 'date_Of_Birth', type: 'date', isRequired: false },
  { id: 'password', label: 'create_new_password', type: 'password', isRequired: true },
  { id: 'confirmPassword', label: 'confirm_new_password', type: 'password', isRequired: true },
];

/**
 * Keys of the hints below the fields of the sign-up form.
 * @public
 */
export const HELP_TEXT = { name: 'name_error', password: 'password_length' } as const;

/** Each English text is also the key of its translations. */
export const SIGN_IN = {
  EMPTY_MSG: 'This field cannot be empty',
  EMAIL_ERROR: 'Please enter a valid email address, for example name@example.com',
  VALIDATION_TEXT: 'Please enter valid mobile number',
} as const;

/** @public */
export const SIGN_UP = { NAME_ERROR: 'Name should be between 3-25 characters' } as const;

export const SSO = { GOOGLE: 'GOOGLE', FACEBOOK: 'FACEBOOK', APPLE: 'APPLE' } as const;

export const RECAPTCHA_VERSION = { V3: 'V3', V2: 'V2' } as const;

export const PAGETYPE = {
  FAQ: 'FAQ',
  TERMS_AND_CONDITIONS: 'TERMS_AND_CONDITIONS',
  PRIVACY_POLICY: 'PRIVACY_POLICY',
  ABOUT_US: 'ABOUT_US',
} as const;

export const DEVICE_TYPE = {
  TV: 'TV',
  IOS: 'IOS',
  WEB: 'WEB',
  DONGLE: 'DONGLE',
  TABLET: 'TABLET',
  ANDROID: 'ANDROID',
} as const;

/**
 * Names of dialogs for device builds. The dialogs of this app have no names.
 * @public
 */
export const ModalType = {
  SIGN_OUT_MODAL: 'signOutModal',
  PASSWORD_MODAL: 'passwordModal',
} as const;

/** For a wallet the viewer enters a phone number, for a card the bank's page opens. */
export const PAYMENT_TYPE = { WALLET: 'WALLET', CARD: 'CARD' } as const;

export const PAYMENT_STATUS = {
  SUCCESS: 'SUCCESS',
  PENDING: 'PENDING',
  FAILED: 'FAILED',
} as const;

/** The plan type of a rental, which includes only one film or season. Plans of all other types are packs. */
export const planType = { TVOD: 'TVOD' } as const;

/** The state of a subscription or smart card that has ended. */
export const INACTIVE = 'INACTIVE';

/** The text key for each duration unit of a pack. */
export const DURATION_UNIT_MAPPER: Record<string, string> = {
  MONTH: 'Monthly',
  YEAR: 'Yearly',
  QUARTERLY: 'Quarterly',
  DAY: 'Daily',
  WEEK: 'Weekly',
};
