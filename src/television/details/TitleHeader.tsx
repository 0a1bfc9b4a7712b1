/*
 * Builds the top of the details page: title and facts, a description that can be expanded, the
 * credits and the row of actions. The parent supplies the data, starts playback and says when that
 * is busy, while the trailer and the viewer's list are handled here. Each button reports its focus
 * through `onFocus`, which the page uses to scroll back to the title. Parts without data, such as
 * a missing description, cast or trailer, are left out.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, FocusableButton, normalize, normalizeHeight, typography } from '#/components';
import { TruncatedText } from '#/components/titlePage';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { trailerOf } from '#/flows/title/trailerOf';
import type { Resume } from '#/flows/title/useResume';
import { useWatchLabel } from '#/flows/title/useWatchLabel';
import { useMyList } from '#/flows/useMyList';
import { useText } from '#/localisation';
import { openPlayer } from '#/navigation/openPlayer';
import { FocusGroup } from '#/platform/focus/remote';
import type { ContentMeta } from '#/services/readers/title';
import { toHHMMSS } from '#/utils/duration';
import { Action } from '../parts/Action';
import { TitleText } from '../parts/TitleText';

/**
 * Limits the closed description and each line of credits alike.
 */
const LINES = 2;
/** With more lines, an expanded description would push the buttons off the screen. */
const OPEN_LINES = 10;

type TitleHeaderProps = {
  contentData: ContentMeta;
  resume: Resume;
  /**
   * Only affects the button that plays the title; the trailer and the list stay usable meanwhile.
   */
  isBusy: boolean;
  /**
   * Created by the page, which moves the focus to this id when it is opened or returned to, and on
   * the back key from the lists.
   */
  watchId: string;
  onWatch: () => void;
  onFocus: () => void;
};

/** For example "Cast: Neema Kileo, Jonas Tarimo". */
function Credits({ title, names }: { title: string; names?: string[] }) {
  const text = useText();
  // Covers a missing list and an empty one, so that no heading stands without names. The hook has
  // to stay above this return, because React needs the same hooks in each render.
  if (!names?.length) return null;
  return (
    <Text numberOfLines={LINES} style={styles.text}>
      <Text style={styles.strong}>{text(title)}: </Text>
      {names.join(', ')}
    </Text>
  );
}

/**
 * The button to expand exists only if there is more to read. Moving the focus away closes the text
 * again, so the header returns to its small height before the viewer goes on.
 */
function Description({ text: description, onFocus }: { text: string; onFocus: () => void }) {
  const text = useText();
  const [isOpen, setOpen] = useState(false);
  // Starts as false and is set by the measurement in `TruncatedText`, so the button can only
  // appear after the text was laid out.
  const [isLong, setLong] = useState(false);
  return (
    <View>
      <TruncatedText
        text={description}
        lines={LINES}
        isOpen={isOpen}
        openLines={OPEN_LINES}
        onMeasure={setLong}
        style={styles.text}
      />
      {isLong && (
        <FocusableButton
          aria-expanded={isOpen}
          onFocus={onFocus}
          onBlur={() => setOpen(false)}
          onPress={() => setOpen(!isOpen)}
          style={styles.more}
          focusStyle={({ focused }) => focused && styles.focusedMore}
        >
          {({ focused }) => (
            <Text style={[styles.strong, focused && styles.focusedStrong]}>
              {text(isOpen ? 'show_less' : 'More')}
            </Text>
          )}
        </FocusableButton>
      )}
    </View>
  );
}

export function TitleHeader({
  contentData,
  resume,
  isBusy,
  watchId,
  onWatch,
  onFocus,
}: TitleHeaderProps) {
  const text = useText();
  const label = useWatchLabel(contentData, resume);
  const { contentId, contentType, title, description } = contentData;
  const { genre = [], seasonList = [], timespan = 0 } = contentData;
  // Stays undefined without `audioLanguages`, which both uses accept. The facts show the first
  // language only, the credits show them all.
  const languages = contentData.audioLanguages?.map((code) => text(code));
  const seasons = seasonList.length;
  const myList = useMyList({
    contentId,
    contentType,
    title,
    genres: genre,
    fromScreen: 'Vod Detail Page',
  });

  // Has no value for a title without a trailer, and the second action is then left out.
  const trailer = trailerOf(contentData);

  // Facts that don't apply are passed as false or undefined and keep their place in the array. A
  // film with three genres and no seasons gives two genres, a language, false, the duration and
  // the year. A series with 3 seasons gives the counted seasons, and false in place of the
  // duration.
  return (
    <View style={styles.header}>
      <TitleText
        title={title}
        facts={[
          ...genre.slice(0, 2),
          languages?.[0],
          seasons > 0 &&
            text('counted_unit', {
              count: seasons,
              unit: text(seasons > 1 ? 'seasons' : 'season'),
            }),
          contentType !== V3_CONTENT_TYPE.SERIES && toHHMMSS(timespan),
          contentData.yearOfRelease,
        ]}
        rating={contentData.rating}
      />
      {!!description && <Description text={description} onFocus={onFocus} />}
      <Credits title="language" names={languages} />
      <Credits title="cast" names={contentData.actor} />
      <Credits title="director" names={contentData.director} />
      <FocusGroup remember begin={watchId} style={styles.actions}>
        <Action
          focusId={watchId}
          icon="Play"
          label={label}
          loading={isBusy}
          onFocus={onFocus}
          onPress={onWatch}
        />
        {trailer && (
          <Action
            icon="Film"
            label={text('watch_trailer')}
            onFocus={onFocus}
            onPress={() => openPlayer(trailer)}
          />
        )}
        <Action
          icon="Heart"
          isFilled={myList.isOn}
          label={text(myList.isOn ? 'removed_from_list' : 'addToMyList')}
          onFocus={onFocus}
          onPress={myList.press}
        />
      </FocusGroup>
    </View>
  );
}

/**
 * `more` has a transparent border of the same width as the focused one, so that gaining the focus
 * changes colours only and doesn't shift the layout.
 */
const styles = StyleSheet.create({
  header: { width: normalize(870), gap: normalizeHeight(16) },
  text: {
    ...typography.hint,
    color: colors.textSoft,
    lineHeight: normalize(36),
  },
  strong: typography.strong,
  focusedStrong: { color: colors.textOnLight },
  more: {
    alignSelf: 'flex-start',
    marginTop: normalizeHeight(8),
    paddingVertical: normalizeHeight(6),
    paddingHorizontal: normalize(20),
    borderRadius: normalizeHeight(30),
    borderWidth: normalize(3),
    borderColor: colors.transparent,
    backgroundColor: colors.surface,
  },
  focusedMore: { borderColor: colors.light, backgroundColor: colors.highlight },
  actions: { flexDirection: 'row', gap: normalize(20), marginTop: normalizeHeight(20) },
});
