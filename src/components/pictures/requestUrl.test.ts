/*
 * Checks which address `requestUrl` builds from a picture's source, the size of its view and the
 * service's settings. One row expects a resized picture. The others expect the plain address, or
 * `undefined` for an empty `uri`.
 */
import { requestUrl } from './requestUrl';

const service = { pixoralUrl: 'https://resize/', pixoralEnable: true, scale: 1.5 };
/**
 * The height becomes 90 × 1.5 = 135. The width becomes 160.7 × 1.5 = 241.05, which is cut to 241.
 */
const size = { width: 160.7, height: 90 };

test.each([
  [
    'in the size of its view',
    { uri: 'http://a/b.jpg' },
    size,
    service,
    'https://resize/h_135,w_241/http://a/b.jpg',
  ],
  [
    'unchanged without a resizing service',
    { uri: 'http://a/b.jpg' },
    size,
    { ...service, pixoralUrl: '' },
    'http://a/b.jpg',
  ],
  [
    'unchanged if the resizing service is switched off',
    { uri: 'http://a/b.jpg' },
    size,
    { ...service, pixoralEnable: false },
    'http://a/b.jpg',
  ],
  [
    'unchanged if it has been resized already',
    { uri: 'http://a/b.jpg', isPixoralUrl: true },
    size,
    service,
    'http://a/b.jpg',
  ],
  [
    'unchanged if its width is in percent',
    { uri: 'http://a/b.jpg' },
    { width: '100%', height: 90 },
    service,
    'http://a/b.jpg',
  ],
  ['only if it has an address', { uri: '' }, size, service, undefined],
])('requests a picture %s', (_case, source, style, settings, address) => {
  expect(requestUrl(source, style, settings)).toBe(address);
});
