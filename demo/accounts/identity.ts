import { isTelevision } from '../platform';
import { type Call, refuse } from '../routes';
import type { Account, Device } from './account';
import { type AccountsState, minutes } from './state';

type Fields = Record<string, unknown>;

export const textOf = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

const normalEmail = (value: unknown) => textOf(value).toLowerCase();

const normalPhone = (value: unknown) => {
  const digits = textOf(value).replace(/\D/g, '');
  return digits && `+${digits}`;
};

/** Returns the e-mail address or mobile number in a request. Pages of the app send the number under two names. */
export const identifierOf = ({ email, phone, phoneNumber }: Fields) =>
  normalEmail(email) || normalPhone(phone) || normalPhone(phoneNumber);

export const isIdentifier = (identifier: string) =>
  /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/.test(identifier) || /^\+\d{9,15}$/.test(identifier);

export const findAccount = ({ accounts }: AccountsState, identifier: string) =>
  accounts.find(
    ({ email, phoneNumber }) =>
      identifier !== '' && (email === identifier || phoneNumber === identifier),
  );

export const unknownAccount = () =>
  refuse('#ERR-100-301', 'We could not find an account with this e-mail address or number');

export const identifierTaken = () =>
  refuse('#ERR-100-300', 'This e-mail address or number belongs to another account');

const deviceTypes: Record<string, string> = {
  ANDROID: 'ANDROID',
  IOS: 'IOS',
  ANDROID_TV: 'TV',
  APPLE_TV: 'TV',
};

/** Reads the device from the `device_details` header. */
export const deviceOf = ({ headers }: Pick<Call, 'headers'>): Device => {
  let details: Fields = {};
  try {
    details = JSON.parse(String(headers.device_details ?? '{}')) ?? {};
  } catch {
    // Devices without valid details count as an unknown device.
  }
  return {
    device_id: textOf(details.device_id) || 'unknown-device',
    device_type: deviceTypes[textOf(details.platform)] ?? 'WEB',
    device_name: textOf(details.device_name) || 'Unknown device',
    last_usage: Date.now(),
  };
};

const providerNames = { GOOGLE: 'Google', FACEBOOK: 'Facebook', APPLE: 'Apple ID' } as const;

export const linkedProviders = ({ providers }: Account) =>
  Object.entries(providerNames)
    .filter(([provider]) => provider in providers)
    .map(([, socialLoginType]) => ({ socialLoginType }));

/** Televisions get first and last name separately, and the date of birth in a list. */
export const userDetails = (call: Call, account: Account) => {
  const { name, email, phoneNumber, dateOfBirth, primaryLoginType } = account;
  const customerId = Number(account.customerId);
  const [firstName, ...lastNames] = name.split(' ');
  const common = { customerId, email: email || null, phoneNumber: phoneNumber || null };
  return isTelevision(call)
    ? {
        ...common,
        firstName,
        lastName: lastNames.join(' '),
        contactMessage: [{ userName: name, email, dateOfBirth }],
      }
    : {
        ...common,
        name,
        dateOfBirth: dateOfBirth || null,
        primaryLoginType,
        defaultProfileId: account.profiles.find((profile) => profile.isDefaultProfile)?.id,
        socialLoginTypes: linkedProviders(account),
      };
};

const allowedMistakes = 5;
const mistakesForgottenAfter = minutes(10);

/**
 * Checks a password, code or PIN. Returns true if it is right, otherwise the number of tries that are left. If none is
 * left, returns 0 for ten minutes, even if the password, code or PIN is right.
 */
export const judge = ({ mistakes }: AccountsState, subject: string, isRight: boolean) => {
  const past = mistakes.get(subject);
  const count = past && past.forgottenAt > Date.now() ? past.count : 0;
  if (count >= allowedMistakes) return 0;
  if (isRight) {
    mistakes.delete(subject);
    return true;
  }
  mistakes.set(subject, { count: count + 1, forgottenAt: Date.now() + mistakesForgottenAfter });
  return allowedMistakes - count - 1;
};

export const triesLeftText = (left: number) =>
  left === 1 ? 'You have one try left.' : `You have ${left} tries left.`;

export const tooManyWrongCodes = () =>
  refuse('#ERR-100-307', 'Too many wrong codes', 200, {
    description: 'Please wait ten minutes and ask for a new one.',
  });

/** Turns "2001-12-9" into "2001-12-09". Returns undefined for dates that don't exist or are in the future. */
export const readDate = (value: unknown) => {
  const parts = /^(\d{4})-(\d{1,2})-(\d{1,2})$/.exec(textOf(value))?.slice(1).map(Number);
  if (!parts) return undefined;
  const [year = 0, month = 0, day = 0] = parts;
  const date = new Date(Date.UTC(year, month - 1, day));
  const isReal = date.getUTCMonth() === month - 1 && date.getTime() < Date.now();
  return isReal ? date.toISOString().slice(0, 10) : undefined;
};
