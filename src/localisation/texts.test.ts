import { swahili } from '../../demo/platform/swahili';
import { enTranslations } from './en';
import { ownSwahili } from './sw';

test('each text is there in Swahili, too: from a platform, or from the app', () => {
  const keys = Object.keys(enTranslations);
  expect(keys.filter((key) => !(key in swahili) && !(key in ownSwahili))).toEqual([]);
  expect(keys.filter((key) => key in swahili && key in ownSwahili)).toEqual([]);
});
