/** Creates a project of component tests from a preset for one system. Snapshots and watch plugins aren't used. */
const componentTests = ({ watchPlugins, snapshotResolver, ...preset }) => ({
  ...preset,
  displayName: 'app',
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)', '<rootDir>/{demo,scripts}/**/*.test.ts'],
  setupFilesAfterEnv: [...(preset.setupFilesAfterEnv ?? []), '<rootDir>/scripts/jestSetup.ts'],
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    '^#/(.*)$': '<rootDir>/src/$1',
    '^react-native-nitro-modules$': '<rootDir>/scripts/emptyModule.js',
  },
  // The first pattern of the preset excludes most packages from transformation. Too many packages of this app are
  // published untranspiled for a list of exceptions.
  transformIgnorePatterns: preset.transformIgnorePatterns.slice(1),
});

const android = componentTests(require('jest-expo/android/jest-preset'));
const iPhone = {
  ...componentTests(require('jest-expo/ios/jest-preset')),
  testMatch: ['<rootDir>/src/app/phone.test.tsx'],
};

const withoutApp = {
  testEnvironment: 'node',
  transform: { '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web' } }] },
};
const journeys = {
  ...withoutApp,
  displayName: 'journeys',
  testMatch: ['<rootDir>/e2e/**/*.test.ts'],
};
const evenings = {
  ...withoutApp,
  displayName: 'evenings',
  testMatch: ['<rootDir>/simulation/*.test.ts'],
};

// Sets a time zone in which it is noon, because late in the evening the guide has too few programmes left. "GMT-3" is
// east of Greenwich.
const hoursEast = 12 - new Date().getUTCHours();
process.env.TZ = `Etc/GMT${hoursEast > 0 ? '-' : '+'}${Math.abs(hoursEast)}`;

// Long enough for a machine whose cores are all busy.
module.exports = { projects: [android, iPhone, evenings, journeys], testTimeout: 60000 };
