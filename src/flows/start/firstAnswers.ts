import { reloadConfiguration } from '#/services/configuration';
import { getProfileList } from '#/services/profiles';

/** Prefetches an answer before the page that needs it is mounted. */
function createAhead<Answer>(fetch: () => Promise<Answer>) {
  let asked: Promise<Answer> | undefined;
  return {
    ask() {
      asked = fetch();
      // Who takes the answer tells of a failure.
      asked.catch(() => {});
    },
    /** The prefetched answer, once; after that a new one. */
    take() {
      const answer = asked ?? fetch();
      asked = undefined;
      return answer;
    },
  };
}

export const firstConfiguration = createAhead(reloadConfiguration);
export const firstProfiles = createAhead(getProfileList);
