import { swahili } from '../../demo/platform/swahili';
import { enTranslations } from './en';
import { ownSwahili } from './sw';

test('every text exists in Swahili, either in the dictionary of the platform or in the app', () => {
  const keys = Object.keys(enTranslations);
  expect(keys.filter((key) => !(key in swahili) && !(key in ownSwahili))).toEqual([]);
  expect(keys.filter((key) => key in swahili && key in ownSwahili)).toEqual([]);
});
