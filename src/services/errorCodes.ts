export const errorCodes = {
  /**
   * The account has reached its device limit. The response has the `status` true nevertheless, so `accepted` doesn't
   * reject.
   */
  ERR_100_125: '#ERR-100-125',
  /** The e-mail address, phone number or social account belongs to another account. */
  ERR_100_300: '#ERR-100-300',
  /** The account doesn't exist. */
  ERR_100_301: '#ERR-100-301',
  /** Too many one-time codes were requested. */
  ERR_100_303: '#ERR-100-303',
  ERR_100_307: '#ERR-100-307',
  /** Wrong password. */
  ERR_100_309: '#ERR-100-309',
  ERR_100_376: '#ERR-100-376',
  /** The password is no longer accepted: the viewer has to set a new one. */
  ERR_100_310: '#ERR-100-310',
  /** These two codes mean that the captcha token is missing or was refused. */
  ERR_100_377: '#ERR-100-377',
  ERR_100_378: '#ERR-100-378',
  ERR_1400_302: '#ERR-1400-302',
  /** The account has neither subscription nor smart card. */
  ERR_SUBSCRIPTION_001: '#ERR-SUBSCRIPTION-001',
} as const;

type ErrorName = keyof typeof errorCodes;
export type ErrorTexts = Partial<Record<ErrorName, string>>;

/** For these errors, the app shows a text of its own instead of the service's message. */
const errorTexts: ErrorTexts = {
  ERR_100_300: 'this_email_phone_already_exist',
};

/** `answer` is a response or a `ServiceFailure`. */
export function hasErrorCode(answer: unknown, ...codes: ErrorName[]) {
  const { errorCode } = (answer ?? {}) as { errorCode?: string };
  return codes.some((code) => errorCodes[code] === errorCode);
}

export function errorTextKey(failure: unknown, ownTexts: ErrorTexts = {}) {
  const texts = { ...errorTexts, ...ownTexts };
  return Object.entries(texts).find(([name]) => hasErrorCode(failure, name as ErrorName))?.[1];
}
