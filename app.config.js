const host = process.env.EXPO_PUBLIC_TENANT_URL || 'mivo.example';
const linkedPaths = ['/details', '/webTvPairing'];

/** Lets the links that viewers share, and the codes on televisions, open the app in place of the browser. */
module.exports = ({ config }) => ({
  ...config,
  ios: { ...config.ios, associatedDomains: [`applinks:${host}`] },
  android: {
    ...config.android,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: linkedPaths.map((pathPrefix) => ({ scheme: 'https', host, pathPrefix })),
      },
    ],
  },
});
