/*
 * Builds the row of actions for one title from the signed-in state and the title's own data. A
 * guest gets the share action alone, because the list, the opinions and the trailer all wait for
 * `isSignedIn`.
 */
import type { IconName } from '#/components';
import { Action, ActionRow, shareTitle } from '#/components/titlePage';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { MyList } from '#/flows/MyList';
import { trailerOf } from '#/flows/title/trailerOf';
import { useText } from '#/localisation';
import { openPlayer } from '#/navigation/openPlayer';
import type { SoldTitle } from '#/navigation/params';
import type { ContentMeta } from '#/services/readers/title';
import { useAppSelector } from '#/store';
import { selectIsSignedIn } from '#/store/selectors';
import { type Opinion, useOpinion } from './useOpinion';

const opinions: { name: Opinion; icon: IconName; label: string }[] = [
  { name: 'LIKE', icon: 'Like', label: 'like' },
  { name: 'DISLIKE', icon: 'Dislike', label: 'dislike' },
];

/**
 * Kept as a component of its own so that `useOpinion` runs only when this is mounted, which
 * `TitleActions` does for signed-in users. A hook can't be called behind a condition there.
 */
function Opinions({ contentData }: { contentData: SoldTitle }) {
  const text = useText();
  // While `opinion` is undefined, neither button is on. Pressing the button that is on takes the
  // opinion back: with LIKE on, `press('LIKE')` sends `UN_LIKE`.
  const { opinion, press } = useOpinion(contentData);
  return opinions.map(({ name, icon, label }) => (
    <Action
      key={name}
      icon={icon}
      label={text(label)}
      isOn={opinion === name}
      onPress={() => press(name)}
    />
  ));
}

export function TitleActions({ contentData }: { contentData: ContentMeta }) {
  const text = useText();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const { contentId, contentType, title, genre } = contentData;
  // Without a trailer this is falsy and the play button is left out.
  const trailer = trailerOf(contentData);
  return (
    <ActionRow>
      {isSignedIn && contentType !== V3_CONTENT_TYPE.TRAILER && (
        <MyList contentId={contentId} contentType={contentType} title={title} genres={genre} />
      )}
      {isSignedIn && <Opinions contentData={contentData} />}
      {isSignedIn && trailer && (
        <Action icon="Play" label={text('watch_trailer')} onPress={() => openPlayer(trailer)} />
      )}
      <Action icon="Share" label={text('share')} onPress={() => shareTitle(contentData)} />
    </ActionRow>
  );
}
