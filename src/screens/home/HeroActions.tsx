/*
 * Draws the buttons that lie over a hero slide: one to watch, resume or rent, and for signed-in
 * viewers one for their list. The store supplies the access, the watching progress and the
 * favourite state, so the labels follow it without new props. The presses go back to the caller
 * through `onWatch` and `onMyList`, because nothing here plays or saves anything.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  Button,
  colors,
  Icon,
  normalize,
  RoundButton,
  twoToneGradient,
  typography,
  useTheme,
} from '#/components';
import { V3_CONTENT_TYPE } from '#/constants/content';
import { useText } from '#/localisation';
import platformFlags from '#/platform/flags';
import type { RailItem } from '#/services/readers/railItem';
import { useAppSelector } from '#/store';
import { selectIsSignedIn, selectShownAccess } from '#/store/selectors';

type HeroActionsProps = {
  item: RailItem;
  /** The app is asking the backend whether the viewer may watch. */
  isBusy: boolean;
  /**
   * Also called when the label offers to rent, so the caller has to deal with both cases.
   */
  onWatch: () => void;
  onMyList: () => void;
};

function MyListButton({ item, onPress }: { item: RailItem; onPress: () => void }) {
  const text = useText();
  const label = text('my_List');
  // An id that is missing from the map counts as not a favourite, so the heart stays empty until
  // the status is known.
  const isFavourite = useAppSelector(({ home }) => !!home.favouritesStatusMap[item.id]);
  return (
    <Button
      aria-label={`${label}: ${item.title}`}
      aria-pressed={isFavourite}
      onPress={onPress}
      style={[styles.button, styles.myList]}
    >
      <Icon name="Heart" filled={isFavourite} size={normalize(18)} />
      <Text maxFontSizeMultiplier={1.2} style={styles.text}>
        {label}
      </Text>
    </Button>
  );
}

export function HeroActions({ item, isBusy, onWatch, onMyList }: HeroActionsProps) {
  const text = useText();
  const { headingsColor = colors.text } = useTheme();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const access = useAppSelector(selectShownAccess(item));
  // Compares ids inside the selector and returns a boolean, so other changes to the list don't
  // render the buttons again.
  const isBegun = useAppSelector(({ auth }) =>
    auth.continueWatchingData.some(({ contentEditorial }) => contentEditorial?.id === item.id),
  );
  // Renting comes first: a film that was begun but now has to be bought shows "rent_now", not
  // "resume". With any other access, a begun film shows "resume" and a new one "watch".
  const watch = text(access === 'buyTitle' ? 'rent_now' : isBegun ? 'resume' : 'watch');
  // A custom banner gets no buttons. The check stands after the hooks because React needs the same
  // hooks in each render.
  if (item.contentType === V3_CONTENT_TYPE.CUSTOM_BANNER) return null;
  return (
    <View style={styles.row}>
      <RoundButton
        icon="Play"
        colors={twoToneGradient}
        text={watch}
        // Adds the name of the film or series for screen readers, which don't read the slide's text with the button.
        aria-label={`${watch}: ${item.title}`}
        loading={isBusy}
        onPress={onWatch}
        style={styles.button}
        textStyle={[styles.text, { color: headingsColor }]}
      />
      {isSignedIn && <MyListButton item={item} onPress={onMyList} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: normalize(10), marginBottom: normalize(16) },
  button: {
    minWidth: normalize(platformFlags.isTab ? 180 : 140),
    minHeight: normalize(platformFlags.isTab ? 48 : 42),
    borderRadius: normalize(8),
  },
  myList: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(8),
    paddingHorizontal: normalize(12),
    backgroundColor: colors.surfaceHigh,
  },
  text: typography.strong,
});
