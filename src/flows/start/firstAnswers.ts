import { reloadConfiguration } from '#/services/configuration';
import { getProfileList } from '#/services/profiles';

/** An answer that is asked for before the page is there that needs it. */
function createAhead<Answer>(fetch: () => Promise<Answer>) {
  let asked: Promise<Answer> | undefined;
  return {
    ask() {
      asked = fetch();
      // Who takes the answer tells of a failure.
      asked.catch(() => {});
    },
    /** The answer that was asked for ahead, once; after that a new one. */
    take() {
      const answer = asked ?? fetch();
      asked = undefined;
      return answer;
    },
  };
}

export const firstConfiguration = createAhead(reloadConfiguration);
export const firstProfiles = createAhead(getProfileList);
