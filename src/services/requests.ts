import { getDeviceDetails } from '#/platform/deviceDetails';
import { sendRequest } from './client';
import { type ApiEnvelope, ServiceFailure } from './failures';

interface RequestOptions {
  params?: object;
  headers?: Record<string, string | undefined>;
  keepalive?: boolean;
}

interface AuthenticatedOptions extends RequestOptions {
  /** A token for removing a device (see `DeviceLimit`), sent instead of the session's token. */
  accessToken?: string;
}

interface Request extends AuthenticatedOptions {
  data?: unknown;
  authenticated?: boolean;
  /** Sends a header that contains the device's details and these fields. */
  deviceDetails?: object;
}

/** Headers may only contain ASCII, but device names contain other characters, so these are escaped. */
const toHeaderText = (value: object) =>
  JSON.stringify(value).replace(
    /[^ -~]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/** Resolves with the response's JSON, whatever the HTTP status. Rejects if the response is missing or isn't JSON. */
async function request<Data>(
  method: string,
  url: string,
  { headers, accessToken, authenticated, deviceDetails, ...options }: Request,
): Promise<ApiEnvelope<Data>> {
  const details = deviceDetails && { ...(await getDeviceDetails()), ...deviceDetails };
  const {
    data: body,
    status: httpStatus,
    answeredAt,
    isSessionOver,
  } = await sendRequest({
    ...options,
    method,
    url,
    authenticated: authenticated && !accessToken,
    headers: {
      ...headers,
      ...(details && { device_details: toHeaderText(details) }),
      ...(accessToken && { Authorization: `Bearer ${accessToken}` }),
    },
  }).catch(() => {
    throw new ServiceFailure();
  });
  if (!body || typeof body !== 'object') {
    // An unreadable body with a successful status counts as a lost connection: Android delivers the first part of a
    // cut-off body, and the Wi-Fi of a hotel responds with its sign-in page.
    throw new ServiceFailure(httpStatus < 300 ? {} : { httpStatus });
  }
  // Search suggestions are a plain array, without the usual `status` and `data`.
  if (Array.isArray(body)) return { status: httpStatus < 300, data: body as Data, httpStatus };
  return { ...(body as ApiEnvelope<Data>), httpStatus, answeredAt, isSessionOver };
}

/* `send…Request` doesn't send the session's token, `…RequestAuthenticated` does. */

export const sendGetRequest = <Data>(
  path: string,
  options?: RequestOptions & { deviceDetails?: object },
) => request<Data>('GET', path, { ...options });

export const sendPostRequest = <Data>(path: string, data: object, options?: RequestOptions) =>
  request<Data>('POST', path, { data, ...options });

/** `moreDetails` extends the device's details, and overrides fields of the same name. */
export const sendPostRequestWithDeviceDetails = <Data>(
  path: string,
  data: object,
  moreDetails?: object,
) =>
  request<Data>('POST', path, {
    data,
    deviceDetails: { lastUsage: Date.now(), ...moreDetails },
  });

const anyOrigin = { 'Access-Control-Allow-Origin': '*' };

/** Unlike the other helpers, rejects for an HTTP status outside 2xx. */
export async function getRequestAuthenticated<Data>(
  path: string,
  { headers, ...options }: RequestOptions & { deviceDetails?: object } = {},
) {
  const answer = await request<Data>('GET', path, {
    ...options,
    authenticated: true,
    headers: { ...anyOrigin, ...headers },
  });
  if (answer.httpStatus < 200 || answer.httpStatus > 299) {
    throw new ServiceFailure({ envelope: answer });
  }
  return answer;
}

export const postRequestAuthenticated = <Data>(
  path: string,
  data: { deviceId?: string | number; [field: string]: unknown } = {},
  { headers, ...options }: AuthenticatedOptions = {},
) =>
  request<Data>('POST', path, {
    data,
    authenticated: true,
    headers: { device_id: data.deviceId?.toString(), ...headers },
    ...options,
  });

export const putRequestAuthenticated = <Data>(path: string, data: object) =>
  request<Data>('PUT', path, { data, authenticated: true, headers: anyOrigin });

export const deleteRequestAuthenticated = <Data>(
  path: string,
  data: object = {},
  options?: RequestOptions,
) => request<Data>('DELETE', path, { data, authenticated: true, ...options });

export const postUserLogout = (path: string, deviceDetails: object) =>
  request('POST', path, { data: {}, authenticated: true, deviceDetails });

export async function accepted<Data>(
  call: Promise<ApiEnvelope<Data>>,
  isAccepted = (answer: ApiEnvelope<Data>): boolean => answer.status === true,
) {
  const answer = await call;
  if (!isAccepted(answer)) throw new ServiceFailure({ envelope: answer });
  return answer;
}
