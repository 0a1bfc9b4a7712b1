type Values = Record<string, unknown>;

/** The third-party analytics and crash-reporting services that a native build can attach. */
export interface AnalyticsServices {
  app: {
    start(): void;
    logEvent(name: string, parameters: Values): void;
    setUserId(id: string | null): void;
  };
  engagement: {
    /** Also starts tracking clicks on push messages. */
    start(): void;
    recordEvent(name: string, properties: Values): void;
    logIn(profile: Values): void;
  };
  video: {
    start(): void;
    release(): void;
    beginPlayback(content: Values): void;
    endPlayback(): void;
  };
  crashes: {
    start(): void;
    recordError(error: unknown): void;
  };
}

export interface Report {
  service: keyof AnalyticsServices;
  call: string;
  details: unknown[];
}

const attached: Partial<AnalyticsServices> = {};
const MOST_KEPT = 200;
const kept: Report[] = [];

/** Native builds call this before the app starts. Reports to a service that isn't attached are never sent. */
export function attachAnalytics<Service extends keyof AnalyticsServices>(
  service: Service,
  implementation: AnalyticsServices[Service],
) {
  attached[service] = implementation;
}

/** For tests: the latest reports to services that aren't attached. They contain personal data, so never log them. */
export const keptReports: readonly Report[] = kept;

export function report<
  Service extends keyof AnalyticsServices,
  Call extends keyof AnalyticsServices[Service] & string,
>(
  service: Service,
  call: Call,
  ...details: Parameters<Extract<AnalyticsServices[Service][Call], (...values: never[]) => void>>
) {
  const implementation = attached[service] as
    | Record<string, (...details: unknown[]) => void>
    | undefined;
  if (!implementation) {
    kept.push({ service, call, details });
    if (kept.length > MOST_KEPT) kept.shift();
    return;
  }
  try {
    implementation[call]?.(...details);
  } catch {
    // An error in an analytics service must not break the app.
  }
}
