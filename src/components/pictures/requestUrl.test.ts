import { requestUrl } from './requestUrl';

const service = { pixoralUrl: 'https://resize/', pixoralEnable: true, scale: 1.5 };
const size = { width: 160.7, height: 90 };

test.each([
  [
    'asks for the shown size',
    { uri: 'http://a/b.jpg' },
    size,
    service,
    'https://resize/h_135,w_241/http://a/b.jpg',
  ],
  ['no service', { uri: 'http://a/b.jpg' }, size, { ...service, pixoralUrl: '' }, 'http://a/b.jpg'],
  [
    'service off',
    { uri: 'http://a/b.jpg' },
    size,
    { ...service, pixoralEnable: false },
    'http://a/b.jpg',
  ],
  [
    'already resized',
    { uri: 'http://a/b.jpg', isPixoralUrl: true },
    size,
    service,
    'http://a/b.jpg',
  ],
  [
    'no size in numbers',
    { uri: 'http://a/b.jpg' },
    { width: '100%', height: 90 },
    service,
    'http://a/b.jpg',
  ],
  ['no picture', { uri: '' }, size, service, undefined],
])('%s', (_case, source, style, settings, address) => {
  expect(requestUrl(source, style, settings)).toBe(address);
});
