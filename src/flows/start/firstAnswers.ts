import { reloadConfiguration } from '#/services/configuration';
import { getProfileList } from '#/services/profiles';

/** Sends a request before the page that needs the answer has mounted. */
function createAhead<Answer>(fetch: () => Promise<Answer>) {
  let asked: Promise<Answer> | undefined;
  return {
    ask() {
      asked = fetch();
      // Whoever calls `take` handles a failure. Without this line, it would be reported as an unhandled rejection
      // before that.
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
