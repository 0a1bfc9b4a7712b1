import { store } from '#/store';
import { setProfileList } from '#/store/auth';
import { selectProfileList } from '#/store/selectors';
import type { ProfileRecord, ProfileSettings } from '#/store/types';
import { apiConstants } from './endpoints';
import { type ApiEnvelope, ServiceFailure } from './failures';
import type { PinProof } from './pinProof';
import { toProfileRecord } from './readers/profile';
import { id, list, record } from './readers/reading';
import {
  accepted,
  deleteRequestAuthenticated,
  getRequestAuthenticated,
  postRequestAuthenticated,
  putRequestAuthenticated,
  sendGetRequest,
} from './requests';
import { subscriberId } from './session';

export async function getProfileList() {
  const { data } = await accepted(
    getRequestAuthenticated<{ profiles?: unknown }>(apiConstants.PROFILE_LIST(subscriberId())),
  );
  const profiles = list(toProfileRecord)(data?.profiles) ?? [];
  store.dispatch(setProfileList(profiles));
  return profiles;
}

/** Applies a change to the profiles in the store, which the profile picker shows until it has fetched the new list. */
const changeList = (change: (profiles: ProfileRecord[]) => ProfileRecord[]) =>
  store.dispatch(setProfileList(change(selectProfileList(store.getState()))));

const changeInList = (profileId: string, changes: Partial<ProfileRecord>) =>
  changeList((profiles) =>
    profiles.map((profile) => (profile.id === profileId ? { ...profile, ...changes } : profile)),
  );

/** The service expects the genres in `genre`, although it sends them in `genres`. */
export interface NewProfile extends PinProof, Omit<ProfileSettings, 'genres'> {
  profileName: string;
  profilePhoto?: string;
  isDefaultProfile: boolean;
  isKidsProfile: boolean;
  profileLanguage?: string;
  genre: string[];
  ageGroup: null;
  gender: null;
}

export async function saveProfile(profile: NewProfile) {
  const answer = await accepted(
    postRequestAuthenticated<object>(apiConstants.ADD_PROFILE(subscriberId()), { ...profile }),
  );
  if (!answer.data) throw new ServiceFailure({ envelope: answer });
  // The response may contain only the new profile's id, so the other fields are taken from the request.
  const saved = toProfileRecord({ ...profile, genres: profile.genre, ...answer.data });
  changeList((profiles) => [...profiles, saved]);
  return answer;
}

/** Instead of true, `status` may be an HTTP status or a text such as "SUCCESS". */
const isSaved = ({ status, httpStatus }: ApiEnvelope) =>
  !!status && ![Number(status), httpStatus].some((code) => code >= 300);

/** The service requires `profileName` with every change. */
export async function updateAccountSettings({
  profileId,
  ...changes
}: { profileId: string; profileName: string } & Partial<Omit<ProfileRecord, 'id' | 'pinEnabled'>>) {
  const answer = await accepted(
    putRequestAuthenticated(
      apiConstants.UPDATE_ACCOUNT_SETTINGS(subscriberId(), profileId),
      changes,
    ),
    isSaved,
  );
  changeInList(profileId, changes);
  return answer;
}

export async function removeProfile({ profileId, ...proof }: PinProof & { profileId: string }) {
  const answer = await accepted(
    deleteRequestAuthenticated(apiConstants.REMOVE_PROFILE(subscriberId(), profileId), proof),
  );
  changeList((profiles) => profiles.filter(({ id }) => id !== profileId));
  return answer;
}

/** Each `imageUrl` is a full URL, or a path on the server for pictures. */
export async function getAvatarList() {
  const { data } = await accepted(sendGetRequest(apiConstants.GET_AVATAR_LIST));
  return list(record({ imageUrl: id }))(data) ?? [];
}

/** Resolves with the proof that `changeProfilePin` and `removeProfilePin` need. */
export async function validateUserPin({ profileId, pin }: { profileId: string; pin: string }) {
  const answer = await accepted(
    postRequestAuthenticated<PinProof>(apiConstants.VALIDATE_USER_PIN(subscriberId(), profileId), {
      pin,
    }),
  );
  if (!answer.data) throw new ServiceFailure({ envelope: answer });
  return answer.data;
}

type PinChange = PinProof & { profileId: string; pin: string };

export async function setProfilePin({ profileId, ...body }: PinChange) {
  const path = apiConstants.SET_USER_PIN(subscriberId(), profileId);
  const answer = await accepted(postRequestAuthenticated(path, body));
  changeInList(profileId, { pinEnabled: true });
  return answer;
}

export const changeProfilePin = ({ profileId, ...body }: PinChange) =>
  accepted(postRequestAuthenticated(apiConstants.CHANGE_USER_PIN(subscriberId(), profileId), body));

export async function removeProfilePin({ profileId, ...body }: PinChange) {
  const path = apiConstants.SET_USER_PIN(subscriberId(), profileId);
  const answer = await accepted(deleteRequestAuthenticated(path, body));
  changeInList(profileId, { pinEnabled: false });
  return answer;
}
