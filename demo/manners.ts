import { setTimeout as wait } from 'node:timers/promises';
import { errorCodes } from '../src/services/errorCodes';
import type { ControlState } from './controlState';
import { Answer } from './routes';

/*
 * Responses in awkward forms that the app has to cope with, such as numbers sent as texts. To get them, post
 * `{"badManners": true}` to `demo/control`. Nothing is random: the same request always gets the same form.
 */

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Fields that say what kind of thing a record is. */
const kindFields = ['railType', 'contentType', 'paymentType'];

/** Adds a record of a kind that the app doesn't know, behind the first one. */
const withStranger = ([first, ...others]: unknown[]) => {
  const kind = isRecord(first) && kindFields.find((field) => typeof first[field] === 'string');
  return kind
    ? [first, { ...first, id: 'stranger', [kind]: 'HOLOGRAM' }, ...others]
    : [first, ...others];
};

const isPreview = ({ contentType }: Fields) => contentType === 'Preview_Asset';

/** Lists by the names of their fields, with entries that are allowed there, but hardly expected. */
const oddLists: Record<string, (list: Fields[]) => Fields[]> = {
  /** Sends the first tab twice, and the others without ids. */
  menuDataList: ([first = {}, ...others]) => [first, first, ...others.map(({ id, ...tab }) => tab)],
  /** Sends previews before the stream of the film or channel. Channels get one that can't be played. */
  playUrlDetail: (streams) => [
    ...(streams.some(isPreview) ? streams.filter(isPreview) : [{ contentType: 'Preview_Asset' }]),
    ...streams.filter((stream) => !isPreview(stream)),
  ],
};

/** Sends numbers as texts and texts as numbers, null for what is empty, and an empty text for null. */
const distorted = (value: unknown): unknown => {
  if (value === null) return '';
  if (value === '' || (Array.isArray(value) && value.length === 0)) return null;
  if (Array.isArray(value)) return withStranger(value).map(distorted);
  if (isRecord(value)) {
    const fields: Fields = Object.fromEntries(
      Object.entries(value).map(([name, field]) => {
        const odd = Array.isArray(field) && oddLists[name]?.(field);
        return [name, distorted(odd || field)];
      }),
    );
    // An empty list in place of a missing field.
    return 'railType' in value
      ? { ...fields, contentSubType: fields.contentSubType ?? [] }
      : fields;
  }
  if (typeof value === 'number') return `${value}`;
  return typeof value === 'string' && `${Number(value)}` === value ? Number(value) : value;
};

/** Error responses lose their envelope, unless the app needs the error code in it. */
const refusal = (answer: Fields) =>
  Object.values<unknown>(errorCodes).includes(answer.errorCode) ? answer : { error: 'Bad Request' };

export const withManners = async (
  answer: Answer,
  { badManners }: ControlState,
  { pathname, search }: URL,
) => {
  const { body, httpStatus, headers } = answer;
  const isJson = !Buffer.isBuffer(body) && /json|^$/.test(headers['Content-Type'] ?? '');
  if (!badManners || !isJson) return answer;

  // Lets the next response overtake this one.
  await wait(((pathname + search).length % 2) * 200);
  const sent = typeof body === 'string' ? JSON.parse(body) : body;
  if (sent.status !== false)
    return new Answer(JSON.stringify(distorted(sent)), httpStatus, headers);
  const refusedWith = httpStatus === 200 ? [400, 401, 500][pathname.length % 3] : httpStatus;
  return new Answer(JSON.stringify(refusal(sent)), refusedWith, headers);
};
