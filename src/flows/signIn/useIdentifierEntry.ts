import { useState } from 'react';
import { USERNAME_TYPE } from '#/constants/account';
import { envConfig } from '#/services/environment';
import type { AccountIdentifier } from '#/utils/identifier';
import { validateData } from '#/utils/validation';

const blank = {
  typed: '',
  /** The viewer has chosen the field for mobile numbers. */
  isMobile: false,
  country: envConfig.homeCountry,
  /** The typed number with its country code, once it is valid. */
  number: undefined as string | undefined,
  wasMissed: false,
};

/** Returns the identifier for requests, and as `error` the key of a message or an empty text. */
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

/** Each call has its own state. The steps of a sign-in share the one of `useSignIn`. */
export function useIdentifierEntry() {
  const [entry, setEntry] = useState(blank);
  const change = (changes: Partial<typeof blank>) =>
    setEntry((current) => ({ ...current, ...changes }));

  return {
    ...entry,
    ...judgeIdentifier(entry),
    type: (typed: string) => change({ typed, number: undefined, wasMissed: false }),
    /** `type` discards the number, so call this after each change of the text or the country. */
    takeNumber: (number: string | undefined, country: string) => change({ number, country }),
    choose: (isMobile: boolean) => setEntry({ ...blank, isMobile }),
    complainOfNothing: () => change({ wasMissed: true }),
    clear: () => setEntry(blank),
  };
}

export type IdentifierEntry = ReturnType<typeof useIdentifierEntry>;
