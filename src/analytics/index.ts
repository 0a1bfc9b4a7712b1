import { report } from '#/platform/analytics';
import platformFlags from '#/platform/flags';
import { engagementCommonProperties, gaCommonParams, operatorProperty } from './commonProperties';
import { cleverTapEvents } from './events';

export * from './events';
export * from './videoAnalytics';

type Values = Record<string, unknown>;

function quietly(tell: () => void) {
  try {
    tell();
  } catch {
    // Drops the event, because an error in analytics must not stop the caller.
  }
}

export function startAnalytics() {
  report('crashes', 'start');
  report('app', 'start');
  if (!platformFlags.isTVOS) report('engagement', 'start');
}

export function logGAEvent(name: string, parameters: Values = {}) {
  quietly(() => report('app', 'logEvent', name, { ...gaCommonParams(), ...parameters }));
}

export function setGAUserId(customerId?: string | null) {
  report('app', 'setUserId', customerId ?? null);
}

const tellsNothing = (value: unknown) =>
  value === undefined || value === null || value === '' || value === 'N/A';

/** Reports an event to engagement analytics. `logGAEvent` reports to app analytics. */
export function recordEvent(name: string, properties: Values = {}, withOperatorFlag = true) {
  if (!name) return;
  quietly(() => {
    const all = {
      ...engagementCommonProperties(),
      ...(withOperatorFlag && operatorProperty()),
      ...properties,
    };
    const telling = Object.entries(all).filter(([, value]) => !tellsNothing(value));
    report('engagement', 'recordEvent', name, Object.fromEntries(telling));
  });
}

export function recordCTSignInEvent(origin = '', type = '') {
  recordEvent(cleverTapEvents.SIGN_IN, { 'Signed In Type': type, 'Signed In Origin': origin });
}

/** Call this before the viewer's data is removed from the store, because the event includes the data. */
export function recordCTSignOutEvent() {
  recordEvent(cleverTapEvents.SIGN_OUT);
}

interface Viewer {
  name?: string;
  phone?: string;
  id?: string;
  email?: string;
  gender?: string;
  dob?: string;
  [field: string]: unknown;
}

/** Tells engagement analytics who has signed in. */
export function createUserProfile({ name, phone, id, email, gender, dob, ...more }: Viewer) {
  report('engagement', 'logIn', {
    Name: name ?? '',
    Identity: id ?? '',
    Email: email ?? '',
    Phone: phone ?? '',
    Gender: gender ?? '',
    DOB: dob ?? '',
    'MSG-email': false,
    'MSG-push': true,
    'MSG-sms': false,
    'MSG-whatsapp': false,
    ...more,
  });
}
