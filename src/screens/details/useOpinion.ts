import { useCallback, useRef, useState } from 'react';
import { failureToast } from '#/components';
import { LIKE_UNLIKE_IDENTIFIER } from '#/constants/content';
import type { SoldTitle } from '#/navigation/params';
import { checkIfContentIsLiked, likeUnlikeContent } from '#/services/favourites';
import { useLatest } from '#/services/fetching/latest';
import { useInFront } from '#/services/fetching/refresh';

const { LIKE, DISLIKE, UN_LIKE, UN_DISLIKE } = LIKE_UNLIKE_IDENTIFIER;
const undoing = { [LIKE]: UN_LIKE, [DISLIKE]: UN_DISLIKE };

export type Opinion = keyof typeof undoing;

/** An optimistic update: a press on "like" or "dislike" shows at once and is reverted if the request fails. */
export function useOpinion({ contentId, contentType }: SoldTitle) {
  const [opinion, setOpinion] = useState<Opinion>();
  const latest = useLatest();
  /** The last request. The next request waits for it, so that the backend receives them in the order of the presses. */
  const sent = useRef<Promise<unknown>>(Promise.resolve());

  useInFront(
    useCallback(() => {
      latest(sent.current.then(() => checkIfContentIsLiked(contentId, contentType))).then(
        ({ like, dislike }) => setOpinion(like ? LIKE : dislike ? DISLIKE : undefined),
        () => {},
      );
    }, [contentId, contentType, latest]),
  );

  async function press(pressed: Opinion) {
    const isUndone = opinion === pressed;
    setOpinion(isUndone ? undefined : pressed);
    const actionType = isUndone ? undoing[pressed] : pressed;
    const sending = sent.current.then(() => likeUnlikeContent({ contentId, actionType }));
    sent.current = sending.catch(() => {});
    try {
      await latest(sending);
    } catch (failure) {
      setOpinion(opinion);
      failureToast(failure);
    }
  }

  return { opinion, press };
}
