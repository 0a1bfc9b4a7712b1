import { reloadConfiguration } from '#/services/configuration';

let asked: ReturnType<typeof reloadConfiguration> | undefined;

/** Asks for the configuration before there is a page that needs it. */
export function askAhead() {
  asked = reloadConfiguration();
  // Who takes the answer tells of a failure.
  asked.catch(() => {});
}

/** The answer that was asked for ahead, once; after that a new one. */
export function takeConfiguration() {
  const answer = asked ?? reloadConfiguration();
  asked = undefined;
  return answer;
}
