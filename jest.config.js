/** Component tests, with the files of the system that the preset is for. There are no snapshots to be found. */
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
  // The first of the preset's patterns leaves most packages untransformed; this stack ships too many
  // untranspiled ones for a list of exceptions.
  transformIgnorePatterns: preset.transformIgnorePatterns.slice(1),
});

const android = componentTests(require('jest-expo/android/jest-preset'));
const iPhone = {
  ...componentTests(require('jest-expo/ios/jest-preset')),
  testMatch: ['<rootDir>/src/app/phone.test.tsx'],
};

const journeys = {
  displayName: 'journeys',
  testEnvironment: 'node',
  testMatch: ['<rootDir>/e2e/**/*.test.ts'],
  transform: { '\\.[jt]sx?$': ['babel-jest', { caller: { name: 'metro', platform: 'web' } }] },
};

// Tests run where it is noon: a guide has little left of its day late in the evening. "GMT-3" lies east of Greenwich.
const hoursEast = 12 - new Date().getUTCHours();
process.env.TZ = `Etc/GMT${hoursEast > 0 ? '-' : '+'}${Math.abs(hoursEast)}`;

// A machine with all its cores busy keeps this one.
module.exports = { projects: [android, iPhone, journeys], testTimeout: 60000 };
