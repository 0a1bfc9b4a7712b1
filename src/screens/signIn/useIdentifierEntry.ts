import { useRef, useState } from 'react';
import type { PhoneInputHandle } from '#/components';
import { USERNAME_TYPE } from '#/constants/account';
import { envConfig } from '#/services/environment';
import { repeatsDialCode } from '#/utils/identifier';
import { validateData } from '#/utils/validation';

const blank = {
  userName: '',
  /** One of `USERNAME_TYPE`. */
  userNameType: USERNAME_TYPE.email as string,
  /** The field is one for mobile numbers. */
  isMobile: false,
  countryCode: envConfig.homeDialCode,
  country: envConfig.homeCountry,
  /** Key of what is wrong with it. */
  error: '',
};

export type Identifier = typeof blank;

/** Finds out what was typed, and whether an account can go by it. */
export function judgeIdentifier(
  entry: Identifier,
  isValidNumber: (number: string, countryCode: string) => boolean = () => false,
): Identifier {
  const { userName, countryCode, isMobile } = entry;
  const isEmail = validateData('email_only', userName);
  const isPhone = isMobile && !isEmail;
  const isGood = isPhone
    ? isValidNumber(userName, countryCode) && !repeatsDialCode(userName, countryCode)
    : isEmail;
  const complaint = isMobile ? 'enter_valid_mobile_Number' : 'enter_valid_emailId';
  return {
    ...entry,
    userNameType: isPhone ? USERNAME_TYPE.phone : USERNAME_TYPE.email,
    error: !userName || isGood ? '' : complaint,
  };
}

/** The e-mail address or mobile number that all steps of signing in are about. */
export function useIdentifierEntry() {
  const [entry, setEntry] = useState(blank);
  const phoneInput = useRef<PhoneInputHandle>(null);

  const change = (changes: Partial<Identifier>) =>
    setEntry((current) =>
      judgeIdentifier({ ...current, ...changes }, phoneInput.current?.isValidNumber),
    );

  return {
    ...entry,
    phoneInput,
    /** Numbers are often written, and pasted, in groups. */
    type: (text: string) =>
      change({ userName: entry.isMobile ? text.replace(/[\s-]/g, '') : text }),
    choose: (isMobile: boolean) =>
      setEntry(isMobile ? { ...entry, isMobile, userName: '', error: '' } : blank),
    chooseCountry: ({ callingCode, cca2 }: { callingCode: string[]; cca2: string }) =>
      change({ countryCode: `+${callingCode[0]}`, country: cca2 }),
    complainOfNothing: () => setEntry({ ...entry, error: 'empty_msg' }),
    clear: () => setEntry(blank),
  };
}

export type IdentifierEntry = ReturnType<typeof useIdentifierEntry>;
