/**
 * Runs in the page while the app's script is still on its way, and sends what the app asks for first. The app takes
 * an answer only if it would have asked in the same words; otherwise it asks again.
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
  // Without a profile: at a start nobody has been chosen yet.
  const ofPlace = { language, local: kept('CURRENT_COUNTRY_CODE') };

  window.pageAnswers = {};
  const send = (path, more) => {
    const address = (baseUrl || `${location.origin}/`) + path;
    const headers = Object.entries({ ...common, ...more }).filter(([, value]) => value);
    const answer = fetch(address, { headers, signal: AbortSignal.timeout(15_000) });
    // Who takes the answer tells of a failure.
    answer.catch(() => {});
    window.pageAnswers[JSON.stringify([address, headers.map(String).sort()])] = answer;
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
  // Of low priority, or the app's own script would wait for it.
  document.head.append(
    Object.assign(link, { rel: 'preload', as: 'script', fetchPriority: 'low', href }),
  );

  // Whoever is signed in chooses a profile first. Televisions have none.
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

/** The same settings as in `src/services/environment.ts`. */
const settings = ({
  EXPO_PUBLIC_BASE_URL: baseUrl = '',
  EXPO_PUBLIC_TENANT_IDENTIFIER: tenant = 'master',
  EXPO_PUBLIC_PLATFORM_ID: platformId = 'mivo-demo',
  EXPO_PUBLIC_FIRST_LANGUAGE: firstLanguage = 'swa',
}) => ({ baseUrl, tenant, platformId, firstLanguage });

/** The pages that an address may open first. */
const firstPages = [
  'SignInComponent',
  'MyProfiles',
  'detailPages',
  'LiveContentPage',
  'television',
];

/** `addressOf` finds the script of a page that is loaded by itself. */
exports.pageRequests = (addressOf) => {
  const scripts = Object.fromEntries(firstPages.map((name) => [name, addressOf(name)]));
  return `<script>(${sendPageRequests})(${JSON.stringify({ ...settings(process.env), scripts })})</script>`;
};
