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

/** Stores don't offer an app to devices without its required hardware, and most televisions have no microphone. */
const withOptionalMicrophone = (config) =>
  withAndroidManifest(config, (build) => {
    const { manifest } = build.modResults;
    const feature = { 'android:name': 'android.hardware.microphone', 'android:required': 'false' };
    manifest['uses-feature'] = [...(manifest['uses-feature'] ?? []), { $: feature }];
    return build;
  });

/**
 * Wireless remotes sleep when they aren't used. Without this setting, Android restarts the app when one connects again,
 * which closes the player.
 */
const withSleepingRemotes = (config) =>
  withAndroidManifest(config, (build) => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(build.modResults);
    const handled = $['android:configChanges'];
    $['android:configChanges'] = handled.replace(/(\|navigation)?$/, '|navigation');
    return build;
  });

/** Android shows a black screen while the app starts, instead of the default picture of generated projects. */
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

/** The player's library for advertisements needs desugaring. Without it the Gradle build fails. */
const withDesugaring = (config) =>
  withAppBuildGradle(config, (build) => {
    build.modResults.contents += `
android { compileOptions { coreLibraryDesugaringEnabled true } }
dependencies { coreLibraryDesugaring 'com.android.tools:desugar_jdk_libs:2.1.5' }
`;
    return build;
  });

/** On Apple TV, the player doesn't compile with its library for advertisements. */
const withoutAppleTvAds = (config) =>
  withPodfile(config, (build) => {
    const { contents } = build.modResults;
    if (contents.includes('platform :tvos')) {
      build.modResults.contents = contents.replace(/^\$RNVideoUseGoogleIMA.*\n/m, '');
    }
    return build;
  });

/** Removes the entitlement for Apple sign-in, which its package adds. Televisions are signed in by phone instead. */
const withoutAppleTvSignIn = (config) =>
  withEntitlementsPlist(config, (build) => {
    if (isForTelevisions) delete build.modResults['com.apple.developer.applesignin'];
    return build;
  });

/** The app instead of the browser opens shared links, and the links in the QR codes of televisions. */
module.exports = ({ config }) => ({
  ...config,
  plugins: [
    ...config.plugins,
    withOptionalMicrophone,
    withSleepingRemotes,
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
        // Links with and without the base path of the browser app.
        data: ['', config.experiments.baseUrl].flatMap((folder) =>
          linkedPaths.map((path) => ({ scheme: 'https', host, pathPrefix: folder + path })),
        ),
      },
    ],
  },
});
