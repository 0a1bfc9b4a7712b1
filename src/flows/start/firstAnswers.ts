import { reloadConfiguration } from '#/services/configuration';
import { getProfileList } from '#/services/profiles';

/** Saves time: `ask` already sends the request while the page that calls `take` still has to be loaded. */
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
