const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withAppBuildGradle,
  withEntitlementsPlist,
  withPodfile,
} = require('expo/config-plugins');

const isForTelevisions = /^(1|true|yes)$/.test(process.env.EXPO_TV ?? '');
const host = process.env.EXPO_PUBLIC_TENANT_URL || 'mivo.example';
const linkedPaths = ['/details', '/webTvPairing'];

/** Stores hide an app from devices without the hardware that it asks for, and most televisions have no microphone. */
const withOptionalMicrophone = (config) =>
  withAndroidManifest(config, (build) => {
    const { manifest } = build.modResults;
    const feature = { 'android:name': 'android.hardware.microphone', 'android:required': 'false' };
    manifest['uses-feature'] = [...(manifest['uses-feature'] ?? []), { $: feature }];
    return build;
  });

/** What Android shows until the app draws: black, in place of the picture that generated projects come with. */
const withDarkStart = (config) =>
  withAndroidStyles(config, (build) => {
    build.modResults = AndroidConfig.Styles.assignStylesValue(build.modResults, {
      add: true,
      parent: { name: 'Theme.App.SplashScreen', parent: 'AppTheme' },
      name: 'android:windowBackground',
      value: '@color/activityBackground',
    });
    return build;
  });

/** The player's part for advertisements asks every app for it: Gradle stops without. */
const withDesugaring = (config) =>
  withAppBuildGradle(config, (build) => {
    build.modResults.contents += `
android { compileOptions { coreLibraryDesugaringEnabled true } }
dependencies { coreLibraryDesugaring 'com.android.tools:desugar_jdk_libs:2.1.5' }
`;
    return build;
  });

/** On Apple's televisions the player doesn't compile with its part for advertisements. */
const withoutAppleTvAds = (config) =>
  withPodfile(config, (build) => {
    const { contents } = build.modResults;
    if (contents.includes('platform :tvos')) {
      build.modResults.contents = contents.replace(/^\$RNVideoUseGoogleIMA.*\n/m, '');
    }
    return build;
  });

/** Televisions are signed in by a phone. The right to ask for an Apple account comes with its package. */
const withoutAppleTvSignIn = (config) =>
  withEntitlementsPlist(config, (build) => {
    if (isForTelevisions) delete build.modResults['com.apple.developer.applesignin'];
    return build;
  });

/** Lets the links that viewers share, and the codes on televisions, open the app in place of the browser. */
module.exports = ({ config }) => ({
  ...config,
  plugins: [
    ...config.plugins,
    withOptionalMicrophone,
    withDarkStart,
    withDesugaring,
    withoutAppleTvAds,
    withoutAppleTvSignIn,
  ],
  ios: { ...config.ios, associatedDomains: [`applinks:${host}`] },
  android: {
    ...config.android,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        // With and without the folder that the web app lies in.
        data: ['', config.experiments.baseUrl].flatMap((folder) =>
          linkedPaths.map((path) => ({ scheme: 'https', host, pathPrefix: folder + path })),
        ),
      },
    ],
  },
});
