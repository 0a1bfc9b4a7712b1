/**
 * Sends the first requests of the app while its script is still loading. The app only uses a response if its own
 * request would have the same address and headers; otherwise it sends the request again.
 */
function sendPageRequests({ baseUrl, tenant, platformId, firstLanguage, scripts }) {
  const isTelevision = new URLSearchParams(location.search).get('device') === 'tv';
  const kept = (key) => {
    try {
      return JSON.parse(localStorage.getItem(isTelevision ? `tv.${key}` : key)) ?? undefined;
    } catch {
      return undefined;
    }
  };
  const language = kept('SELECTED_LANGUAGE') ?? (isTelevision ? 'eng' : firstLanguage);
  const common = {
    tenant_identifier: tenant,
    platform: isTelevision ? 'ANDROID_TV' : 'ANDROID',
    languageCode: language,
  };
  // Has no profile id, because no profile is chosen yet at the start.
  const ofPlace = { language, local: kept('CURRENT_COUNTRY_CODE') };

  window.pageAnswers = {};
  const send = (path, more) => {
    // The app has started, and sends its requests itself.
    if (!window.pageAnswers) return undefined;
    const address = (baseUrl || `${location.origin}/`) + path;
    const headers = Object.entries({ ...common, ...more }).filter(([, value]) => value);
    const answer = fetch(address, { headers, signal: AbortSignal.timeout(15_000) });
    // Avoids an unhandled rejection. The code that uses the response handles the failure.
    answer.catch(() => {});
    window.pageAnswers[address] = { headers: JSON.stringify(headers.map(String).sort()), answer };
    return answer;
  };
  const configuration = send('config-service/pub/v1/platform-configs');
  send(`homescreen-service/pub/v2/menu/list/platformId?platformId=${platformId}`, ofPlace);
  send(`config-service/pub/v1/dictionaries/${platformId}`);

  const { accessToken } = kept('TOKEN_DETAILS') ?? {};
  const firstPage = () => {
    if (isTelevision) return 'television';
    if (accessToken) return 'MyProfiles';
    if (location.pathname.includes('/details/channel/')) return 'LiveContentPage';
    return location.pathname.includes('/details/') ? 'detailPages' : 'SignInComponent';
  };
  const link = document.createElement('link');
  const href = scripts[firstPage()];
  // Low priority, because the page's script must not delay that of the app.
  document.head.append(
    Object.assign(link, { rel: 'preload', as: 'script', fetchPriority: 'low', href }),
  );

  // Viewers who are signed in first choose a profile, except on televisions.
  const { customerId } = kept('SUBSCRIBER_INFO') ?? {};
  if (accessToken && customerId && !isTelevision) {
    configuration
      .then((answer) => answer.clone().json())
      .then(({ data }) =>
        send(`login/v1/profile/${customerId}/list`, {
          'x-api-key': data[0].data.apiKey,
          cp_id: customerId,
          Authorization: `Bearer ${accessToken}`,
          'Access-Control-Allow-Origin': '*',
        }),
      )
      .catch(() => {});
  }
}

/** Must match the settings in `src/services/environment.ts`. */
const settings = ({
  EXPO_PUBLIC_BASE_URL: baseUrl = '',
  EXPO_PUBLIC_TENANT_IDENTIFIER: tenant = 'master',
  EXPO_PUBLIC_PLATFORM_ID: platformId = 'mivo-demo',
  EXPO_PUBLIC_FIRST_LANGUAGE: firstLanguage = 'swa',
}) => ({ baseUrl, tenant, platformId, firstLanguage });

/** The bundles of the pages that can be the first one. */
const firstPages = [
  'SignInComponent',
  'MyProfiles',
  'detailPages',
  'LiveContentPage',
  'television',
];

/** Returns the script tag. `addressOf` returns the address of a bundle by its name. */
exports.pageRequests = (addressOf) => {
  const scripts = Object.fromEntries(firstPages.map((name) => [name, addressOf(name)]));
  return `<script>(${sendPageRequests})(${JSON.stringify({ ...settings(process.env), scripts })})</script>`;
};
