import { useEffect, useState } from 'react';
import { failureToast } from '#/components';
import { LIKE_UNLIKE_IDENTIFIER } from '#/constants/content';
import type { SoldTitle } from '#/navigation/params';
import { checkIfContentIsLiked, likeUnlikeContent } from '#/services/favourites';
import { useLatest } from '#/services/latest';
import { useOneCall } from '#/services/oneCall';

const { LIKE, DISLIKE, UN_LIKE, UN_DISLIKE } = LIKE_UNLIKE_IDENTIFIER;
const undoing = { [LIKE]: UN_LIKE, [DISLIKE]: UN_DISLIKE };

export type Opinion = keyof typeof undoing;

/** Whether the signed-in viewer likes the title. A press shows at once, and is taken back if it can't be kept. */
export function useOpinion({ contentId, contentType }: SoldTitle) {
  const [opinion, setOpinion] = useState<Opinion>();
  const latest = useLatest();
  const { run, isBusy } = useOneCall();

  useEffect(() => {
    latest(checkIfContentIsLiked(contentId, contentType)).then(
      ({ like, dislike }) => setOpinion(like ? LIKE : dislike ? DISLIKE : undefined),
      () => {},
    );
  }, [contentId, contentType, latest]);

  async function press(pressed: Opinion) {
    if (isBusy) return;
    latest.cancel();
    const isUndone = opinion === pressed;
    setOpinion(isUndone ? undefined : pressed);
    const actionType = isUndone ? undoing[pressed] : pressed;
    try {
      await run(() => likeUnlikeContent({ contentId, actionType }));
    } catch (failure) {
      setOpinion(opinion);
      failureToast(failure);
    }
  }

  return { opinion, press };
}
