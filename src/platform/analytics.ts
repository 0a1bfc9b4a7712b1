type Values = Record<string, unknown>;

/** What the app asks of the analytics and crash-reporting services of other companies. */
export interface AnalyticsServices {
  app: {
    start(): void;
    logEvent(name: string, parameters: Values): void;
    setUserId(id: string | null): void;
  };
  engagement: {
    /** With the clicks on push messages. */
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

/** A device build hands the real service over here, before the app starts. */
export function attachAnalytics<Service extends keyof AnalyticsServices>(
  service: Service,
  implementation: AnalyticsServices[Service],
) {
  attached[service] = implementation;
}

/** The newest calls to services that are not attached. They hold personal data: never print them. */
export const keptReports: readonly Report[] = kept;

/** Calls a service. Analytics never fail their caller. */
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
    // What a foreign service does with a report is not the viewer's concern.
  }
}
