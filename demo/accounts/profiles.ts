/*
 * Lists, adds, edits and deletes the profiles of an account and guards them with PINs. Handlers
 * are wrapped in `own` or `ownProfile`, which compare the path with the session and pass on the
 * account or profile they found. Adding or deleting a profile and writing a PIN also need a proof,
 * issued earlier for exactly that purpose by `confirmCode` or `validatePin`. The purposes are
 * plain texts, so both sides have to build them alike.
 */
import { type Answer, del, get, ok, post, put, refuse, type SignedInCall } from '../routes';
import { type Account, firstSettings, type Profile } from './account';
import { newProfile } from './demoAccounts';
import { judge, triesLeftText } from './identity';
import { issueProof, proofMissing, takeNamedProof } from './proofs';

const mostProfiles = 5;

/**
 * Arrays are compared separately because `typeof` calls them "object", as it does null. Empty text
 * is refused, but an empty list is valid and clears the choice.
 */
const isLike = (first: unknown, value: unknown) =>
  Array.isArray(first) ? Array.isArray(value) : typeof value === typeof first && value !== '';

/** Returns the valid fields in a request. For new profiles the app sends the genres as `genre`. */
const profileFields = (body: Record<string, unknown>): Partial<Profile> => {
  const sent: Record<string, unknown> = { ...body, genres: body.genres ?? body.genre };
  // Only these fields can be changed by a request. Others, such as `id`, `pin` or
  // `isDefaultProfile`, are dropped, which lets callers copy the result straight into a profile.
  // Missing fields are dropped too and keep their value.
  const known = Object.entries({ profilePhoto: '', ...firstSettings });
  return Object.fromEntries(
    known
      .filter(([field, first]) => isLike(first, sent[field]))
      .map(([field]) => [field, sent[field]]),
  );
};

/**
 * The PIN is taken out of the record, so the app learns only whether there is one.
 */
const profileRecord = (
  { customerId }: Account,
  { pin, isKidsProfile, languages, genres, ...profile }: Profile,
) => ({
  ...profile,
  // Null until the viewer has chosen languages or genres.
  languages: languages.length ? languages : null,
  genres: genres.length ? genres : null,
  subscriberId: customerId,
  pinEnabled: pin !== undefined,
});

const wrongAccount = () => refuse('#ERR-100-400', 'This account is not yours', 400);

export const unknownProfile = () => refuse('#ERR-100-321', 'This profile does not exist any more');

/**
 * A name of spaces alone is refused, but spaces around a name count towards its length.
 */
const isGoodName = (name: unknown): name is string =>
  typeof name === 'string' && name.trim() !== '' && name.length < 20;

const badName = () => refuse('#ERR-100-322', 'A profile name has 1 to 19 characters');

type OwnCall = SignedInCall & { account: Account };

/** Refuses requests whose path names another account than that of the viewer. */
export const own = (handler: (call: OwnCall) => unknown) => (call: SignedInCall) => {
  // The session decides which account is used. The id in the path is only compared with it.
  const { account } = call.session;
  const isOwn = call.params.subscriberId === account.customerId;
  return isOwn ? handler({ ...call, account }) : wrongAccount();
};

const ownProfile = (handler: (call: OwnCall & { profile: Profile }) => unknown) =>
  own((call) => {
    const profile = call.account.profiles.find(({ id }) => String(id) === call.params.profileId);
    return profile ? handler({ ...call, profile }) : unknownProfile();
  });

const addProfile = own(({ account, body, state }) => {
  if (account.profiles.length >= mostProfiles) {
    return refuse('#ERR-100-320', `An account has up to ${mostProfiles} profiles`);
  }
  if (!isGoodName(body.profileName)) return badName();
  const purpose = `UPDATE_PROFILE ${account.customerId}`;
  // Comes after the other checks, so a full account or a bad name is refused before the proof is
  // looked at.
  if (!takeNamedProof(state.accounts, purpose, body)) return proofMissing();
  // Raised before it is used and not lowered when a profile is deleted, so ids aren't given out
  // twice. PIN mistakes and proofs are stored by profile id and rely on this.
  state.accounts.nextId += 1;
  // The sent fields come last, so a chosen picture replaces the turtle.
  const profile = newProfile({
    id: state.accounts.nextId,
    profileName: body.profileName,
    profilePhoto: 'artwork/avatars/turtle.svg',
    ...profileFields(body),
  });
  account.profiles.push(profile);
  return ok({ id: profile.id }, { message: `${profile.profileName} can start now` });
});

const editProfile = ownProfile(({ profile, body }) => {
  // A missing name means no change, while an empty one is refused before anything is written.
  if (body.profileName !== undefined && !isGoodName(body.profileName)) return badName();
  Object.assign(profile, profileFields(body));
  if (isGoodName(body.profileName)) profile.profileName = body.profileName;
  return ok({ id: profile.id }, { status: 200, message: 'Your changes are saved' });
});

const deleteProfile = ownProfile(({ account, profile, body, state }) => {
  // Keeps at least one profile in the account, and the one that `userDetails` reports as the
  // default.
  if (profile.isDefaultProfile) return refuse('#ERR-100-323', 'The first profile has to stay');
  const purpose = `UPDATE_PROFILE ${account.customerId}`;
  if (!takeNamedProof(state.accounts, purpose, body)) return proofMissing();
  account.profiles.splice(account.profiles.indexOf(profile), 1);
  return ok({ id: profile.id }, { message: 'The profile was deleted' });
});

const isGoodPin = (pin: unknown): pin is string => /^\d{4}$/.test(String(pin));

const validatePin = ownProfile(({ profile, body, state }) => {
  const subject = `PIN ${profile.id}`;
  // Without the test for four digits, a request without a PIN would match a profile that has none,
  // as both are undefined.
  const verdict = judge(state.accounts, subject, isGoodPin(body.pin) && body.pin === profile.pin);
  if (verdict === true) {
    // This proof has the same text as the subject, for example `PIN 503`, and `pinValidated` asks
    // for it when the PIN is changed or removed.
    return ok(issueProof(state.accounts, subject), { message: 'The PIN is right' });
  }
  return verdict > 0
    ? refuse('#ERR-100-324', `Incorrect PIN. ${triesLeftText(verdict)}`)
    : refuse('#ERR-100-307', 'Too many wrong PINs. Wait ten minutes or choose “Forgot PIN”.');
});

/**
 * Sets, changes or removes the PIN. The request must contain a token which proves that the viewer has confirmed a code
 * or typed the old PIN.
 */
const writePin = (
  purpose: (account: Account, profile: Profile) => string,
  write: (profile: Profile, pin: string) => Answer,
) =>
  ownProfile(({ account, profile, body, state }) => {
    // Applies to removal as well, although `removePin` doesn't use the PIN that was sent.
    if (!isGoodPin(body.pin)) return refuse('#ERR-100-325', 'A PIN has four digits');
    if (!takeNamedProof(state.accounts, purpose(account, profile), body)) return proofMissing();
    // Ends the wait after too many wrong PINs, so the new PIN works at once for viewers who forgot
    // the old one.
    state.accounts.mistakes.delete(`PIN ${profile.id}`);
    return write(profile, body.pin);
  });

/**
 * Matches the purpose that `confirmCode` builds. It names the account and not a profile, so the
 * code can be confirmed before a profile is known.
 */
const codeConfirmed = ({ customerId }: Account) => `PIN_VALIDATION ${customerId}`;
const pinValidated = (_: Account, { id }: Profile) => `PIN ${id}`;

const savePin = (profile: Profile, pin: string) => {
  profile.pin = pin;
  return ok(null, { message: 'The PIN is saved' });
};

const removePin = (profile: Profile) => {
  // Undefined stands for no PIN, and `profileRecord` and `readContact` test for exactly that.
  // Empty text would count as a PIN.
  profile.pin = undefined;
  return ok(null, { message: 'The PIN was removed' });
};

const auth = { auth: true } as const;
const profiles = 'login/v1/profile/:subscriberId';

/**
 * Setting a PIN needs a confirmed code, while changing or removing it needs the old PIN.
 */
export const profileRoutes = [
  get(
    `${profiles}/list`,
    own(({ account }) => ({
      profiles: account.profiles.map((profile) => profileRecord(account, profile)),
    })),
    auth,
  ),
  post(`${profiles}/add`, addProfile, auth),
  put(`${profiles}/edit/:profileId`, editProfile, auth),
  del(`${profiles}/delete/:profileId`, deleteProfile, auth),
  post(`${profiles}/pin/:profileId/validate`, validatePin, auth),
  post(`${profiles}/pin/:profileId`, writePin(codeConfirmed, savePin), auth),
  post(`${profiles}/pin/:profileId/change`, writePin(pinValidated, savePin), auth),
  del(`${profiles}/pin/:profileId`, writePin(pinValidated, removePin), auth),
];
