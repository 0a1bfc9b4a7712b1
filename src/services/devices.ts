import { apiConstants } from './endpoints';
import { hasErrorCode } from './errorCodes';
import { type ApiEnvelope, ServiceFailure } from './failures';
import { type DeviceRecord, toDevices, toPairingCode } from './readers/device';
import { number } from './readers/reading';
import { toSessionRecord } from './readers/session';
import {
  accepted,
  deleteRequestAuthenticated,
  getRequestAuthenticated,
  postRequestAuthenticated,
  sendGetRequest,
} from './requests';
import { subscriberId, viewerDetails } from './session';

const PAIRED = '#SUC-100-163';

export async function getSubscriberDevices() {
  const { data } = await accepted(
    getRequestAuthenticated(apiConstants.LIST_SUBSCRIBER_DEVICES(subscriberId()), {
      deviceDetails: viewerDetails(),
    }),
    // Nobody has promised a `status` here. Without this check, a refusal would look like an account without devices.
    ({ status, data }) => status !== false || !!data,
  );
  return toDevices(data) ?? [];
}

/** Also signs the viewer out on that device. */
export const deleteDevice = (deviceId: string) =>
  accepted(
    deleteRequestAuthenticated(
      apiConstants.DELETE_DEVICE(subscriberId(), deviceId),
      {},
      { params: { invalidateToken: true } },
    ),
    ({ code }) => number(code) === 0,
  );

const sessionAfterRemoval = async (answer: Promise<ApiEnvelope>) =>
  toSessionRecord(await accepted(answer));

/**
 * Removes a device and completes the sign-in that failed at the device limit. `accessToken` comes from `DeviceLimit`.
 */
export const removeDeviceOnPreLogin = (
  { device_id, device_type }: DeviceRecord,
  accessToken: string,
) =>
  sessionAfterRemoval(
    postRequestAuthenticated(
      apiConstants.REMOVE_DEVICE_PRE_LOGIN,
      { deviceId: device_id, platform: device_type },
      { accessToken },
    ),
  );

export const removeAllDeviceOnPreLogin = (accessToken: string) =>
  sessionAfterRemoval(
    postRequestAuthenticated(apiConstants.REMOVE_ALL_DEVICE_PRE_LOGIN, {}, { accessToken }),
  );

/** Pass the same `television` to `getSmartTvStatus`, because the service recognises the device by it. */
export async function getSmartTvCode(television: object) {
  const { data } = await accepted(
    sendGetRequest(apiConstants.SMART_TV_CODE, { deviceDetails: television }),
  );
  return toPairingCode(data);
}

/** Rejects until a phone has signed this television in, and if the account has reached its device limit. */
export async function getSmartTvStatus(television: object) {
  const answer = await accepted(
    sendGetRequest(apiConstants.SMART_TV_STATUS, { deviceDetails: television }),
  );
  if (answer.successCode !== PAIRED || hasErrorCode(answer, 'ERR_100_125')) {
    throw new ServiceFailure({ envelope: answer });
  }
  return toSessionRecord(answer);
}

/** Signs in the television that shows this code. */
export const validateTvCode = (code: string) =>
  accepted(postRequestAuthenticated(apiConstants.VALIDATE_SMART_TV_CODE, { code }));
