import { reloadConfiguration } from '#/services/configuration';
import { getProfileList } from '#/services/profiles';

/** Sends a request before the page that needs the answer has mounted. */
function createAhead<Answer>(fetch: () => Promise<Answer>) {
  let asked: Promise<Answer> | undefined;
  return {
    ask() {
      asked = fetch();
      // If the request fails before `take` is called, this line prevents an unhandled rejection.
      asked.catch(() => {});
    },
    take() {
      const answer = asked ?? fetch();
      asked = undefined;
      return answer;
    },
  };
}

export const firstConfiguration = createAhead(reloadConfiguration);
export const firstProfiles = createAhead(getProfileList);
