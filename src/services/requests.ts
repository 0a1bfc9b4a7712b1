import { getDeviceDetails } from '#/platform/deviceDetails';
import { sendRequest } from './client';
import { type ApiEnvelope, ServiceFailure } from './failures';

interface RequestOptions {
  params?: object;
  headers?: Record<string, string | undefined>;
  keepalive?: boolean;
}

interface AuthenticatedOptions extends RequestOptions {
  /** In place of the session's token: the one that an account at its device limit is given. */
  accessToken?: string;
}

interface Request extends AuthenticatedOptions {
  data?: unknown;
  authenticated?: boolean;
  /** Sends the device's details along, these fields added. */
  deviceDetails?: object;
}

/** Header texts are ASCII, names of devices are not. */
const toHeaderText = (value: object) =>
  JSON.stringify(value).replace(
    /[^ -~]/g,
    (character) => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/**
 * Resolves with the service's answer, whatever its HTTP status. An error page, cut-off JSON or an
 * empty body is no answer of the service: it rejects, as a lost connection does.
 */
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
    // A lost connection: Android hands over the first part of an answer, a hotel sends a page of its own.
    throw new ServiceFailure(httpStatus < 300 ? {} : { httpStatus });
  }
  // Search suggestions come as a bare list.
  if (Array.isArray(body)) return { status: httpStatus < 300, data: body as Data, httpStatus };
  return { ...(body as ApiEnvelope<Data>), httpStatus, answeredAt, isSessionOver };
}

/* `send…Request` goes without the session's token, `…RequestAuthenticated` with it. */

export const sendGetRequest = <Data>(
  path: string,
  options?: RequestOptions & { deviceDetails?: object },
) => request<Data>('GET', path, { ...options });

export const sendPostRequest = <Data>(path: string, data: object, options?: RequestOptions) =>
  request<Data>('POST', path, { data, ...options });

/** `moreDetails` join the device's own, or replace them. */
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

/** Unlike the other helpers, rejects for an HTTP status outside 2xx; the failure holds it. */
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
  options?: AuthenticatedOptions,
) =>
  request<Data>('POST', path, {
    data,
    authenticated: true,
    headers: { device_id: data.deviceId?.toString() },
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

/** The answer of a call that the service accepted; a refusal rejects. */
export async function accepted<Data>(
  call: Promise<ApiEnvelope<Data>>,
  isAccepted = (answer: ApiEnvelope<Data>): boolean => answer.status === true,
) {
  const answer = await call;
  if (!isAccepted(answer)) throw new ServiceFailure({ envelope: answer });
  return answer;
}
