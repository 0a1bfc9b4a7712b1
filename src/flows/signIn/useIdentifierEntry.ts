import { useState } from 'react';
import { USERNAME_TYPE } from '#/constants/account';
import { envConfig } from '#/services/environment';
import type { AccountIdentifier } from '#/utils/identifier';
import { validateData } from '#/utils/validation';

const blank = {
  typed: '',
  /** The field is one for mobile numbers. */
  isMobile: false,
  country: envConfig.homeCountry,
  /** The number that was typed, once it is one. */
  number: undefined as string | undefined,
  wasMissed: false,
};

/** Finds out what was typed, and whether an account can go by it. `error` is the key of what is wrong with it. */
function judgeIdentifier({ typed, isMobile, number, wasMissed }: typeof blank) {
  const address = typed.trim();
  const isEmail = validateData('email_only', address);
  const isPhone = isMobile && !isEmail;
  const identifier: AccountIdentifier = {
    userName: (isPhone && number) || address,
    userNameType: isPhone ? USERNAME_TYPE.phone : USERNAME_TYPE.email,
  };
  const complaint = isMobile ? 'enter_valid_mobile_Number' : 'enter_valid_emailId';
  const isGood = isEmail || (isPhone && !!number);
  return { ...identifier, error: typed && !isGood ? complaint : wasMissed ? 'empty_msg' : '' };
}

/** The e-mail address or mobile number that all steps of signing in are about. */
export function useIdentifierEntry() {
  const [entry, setEntry] = useState(blank);
  const change = (changes: Partial<typeof blank>) =>
    setEntry((current) => ({ ...current, ...changes }));

  return {
    ...entry,
    ...judgeIdentifier(entry),
    type: (typed: string) => change({ typed, number: undefined, wasMissed: false }),
    /** Follows each change of a number's text or country. */
    takeNumber: (number: string | undefined, country: string) => change({ number, country }),
    choose: (isMobile: boolean) => setEntry({ ...blank, isMobile }),
    complainOfNothing: () => change({ wasMissed: true }),
    clear: () => setEntry(blank),
  };
}

export type IdentifierEntry = ReturnType<typeof useIdentifierEntry>;
