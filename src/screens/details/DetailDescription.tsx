/*
 * Draws the upper part of a title's page: the picture, the facts, the buttons and further
 * information. The picture is drawn from whatever data is there already, while the texts and
 * buttons wait for `isLoaded` and are replaced by grey blocks until then. The component fetches no
 * title itself: the page passes in the data, the watch progress and the handler for playing, and
 * the store adds whether the title needs a pack.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  type CardSize,
  colors,
  gridInset,
  Icon,
  normalize,
  textSizes,
  typography,
} from '#/components';
import { MoreInfo } from '#/components/titlePage';
import type { Resume } from '#/flows/title/useResume';
import { useText } from '#/localisation';
import type { ContentMeta } from '#/services/readers/title';
import { useAppSelector } from '#/store';
import { selectShownAccess } from '#/store/selectors';
import { toHHMMSS } from '#/utils/duration';
import { DetailPoster } from './DetailPoster';
import { PlayButton } from './PlayButton';
import { TitleActions } from './TitleActions';

/**
 * Joins the facts that are present, so a missing one leaves no stray separator. With the year
 * 2021, no rating and the genres Drama and Crime, the line starts "2021  ·  Drama, Crime". An
 * empty list of genres joins to an empty string and is dropped as well.
 */
function factsOf({ yearOfRelease, rating, genre, timespan = 0 }: ContentMeta) {
  return [yearOfRelease, rating, genre?.join(', '), toHHMMSS(timespan)]
    .filter(Boolean)
    .join('  ·  ');
}

function TitleFacts({ contentData }: { contentData: ContentMeta }) {
  const text = useText();
  const access = useAppSelector(selectShownAccess(contentData));
  // These two values of the access show the crown and its text. With any other value, the line is
  // left out.
  const needsPack = access === 'subscribe' || access === 'upgrade';
  return (
    <View style={styles.facts}>
      <Text role="heading" numberOfLines={2} style={styles.title}>
        {contentData.title}
      </Text>
      <Text style={styles.text}>{factsOf(contentData)}</Text>
      {needsPack && (
        <View style={styles.pack}>
          <Icon name="Crown" filled size={normalize(16)} color={colors.warning} />
          <Text style={[styles.text, styles.packText]}>{text('in_a_pack')}</Text>
        </View>
      )}
    </View>
  );
}

/**
 * Uses the same `texts` container as the loaded content, so both have the same gaps. The more
 * specific styles must come after `block`, since later styles win: the title block is 28 high
 * instead of 16. Screen readers skip the blocks.
 */
const AboutSkeleton = () => (
  <View aria-hidden style={styles.texts}>
    <View style={[styles.block, styles.shortBlock, styles.titleBlock]} />
    <View style={[styles.block, styles.buttonBlock]} />
    <View style={styles.block} />
    <View style={styles.block} />
    <View style={[styles.block, styles.shortBlock]} />
  </View>
);

interface DetailDescriptionProps {
  contentData: ContentMeta;
  /**
   * While false, `contentData` may still be incomplete, so nothing but the picture is taken from
   * it.
   */
  isLoaded: boolean;
  pictureSize: CardSize;
  isWide: boolean;
  resume: Resume;
  isBusy: boolean;
  onWatch: () => void;
}

export function DetailDescription({
  contentData,
  isLoaded,
  pictureSize,
  isWide,
  resume,
  isBusy,
  onWatch,
}: DetailDescriptionProps) {
  // The cover is chosen with `||`, so an empty `detailCoverImage` falls back to `coverImage` too,
  // which `??` wouldn't do.
  return (
    <View>
      <DetailPoster
        uri={contentData.detailCoverImage || contentData.coverImage}
        size={pictureSize}
        isWide={isWide}
      />
      <View style={styles.about}>
        {isLoaded ? (
          <View style={styles.texts}>
            <TitleFacts contentData={contentData} />
            <View style={styles.actions}>
              <PlayButton
                contentData={contentData}
                resume={resume}
                isBusy={isBusy}
                onPress={onWatch}
              />
              <TitleActions contentData={contentData} />
            </View>
            <MoreInfo contentData={contentData} />
          </View>
        ) : (
          <AboutSkeleton />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Moves the text up over the lower edge of the picture, which fades into the background.
  about: { marginTop: -normalize(48), paddingHorizontal: gridInset, paddingBottom: normalize(12) },
  texts: { gap: normalize(16) },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: normalize(16) },
  facts: { gap: normalize(6) },
  title: {
    ...typography.title,
    fontSize: textSizes.hero,
  },
  text: typography.body,
  pack: { flexDirection: 'row', alignItems: 'center', gap: normalize(6) },
  packText: { color: colors.warning },
  block: {
    height: normalize(16),
    borderRadius: normalize(4),
    backgroundColor: colors.picture,
  },
  shortBlock: { width: '60%' },
  titleBlock: { height: normalize(28), marginBottom: normalize(20) },
  buttonBlock: { height: normalize(48) },
});
