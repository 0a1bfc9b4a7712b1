/*
 * Lets the viewer pick one picture from a grid that works as a radio group. The choice is kept by
 * the parent: a press reports the address of the picture, which comes back as `chosen` and moves
 * the ring and the check mark. Until the list is there, a loader or a retry view takes the place
 * of the grid.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Avatar,
  Button,
  COLORS,
  colors,
  Loader,
  LoadFailure,
  normalize,
  RoundButton,
} from '#/components';
import { useAnnouncedHeading } from '#/components/headers/useAnnouncedHeading';
import { useText } from '#/localisation';
import { Badge } from './Badge';

type SelectProfileImageProps = {
  /** Undefined while loading and after a failure. */
  avatars?: { imageUrl: string }[];
  hasFailed: boolean;
  onRetry: () => void;
  /**
   * While it is undefined or empty, "proceed" stays disabled.
   */
  chosen?: string;
  onChoose: (imageUrl: string) => void;
  onProceed: () => void;
};

export function SelectProfileImage(props: SelectProfileImageProps) {
  const { avatars, hasFailed, onRetry, chosen, onChoose, onProceed } = props;
  const text = useText();
  useAnnouncedHeading(text('profile_picture'));

  // These returns must stay below the hooks, which React needs to run in the same order on each
  // render. A failure is checked first, since `avatars` is undefined then too and the loader would
  // never end.
  if (hasFailed) return <LoadFailure onRetry={onRetry} />;
  // An empty list gets past this and shows an empty grid.
  if (!avatars) return <Loader overlay={false} />;
  return (
    <>
      <ScrollView
        role="radiogroup"
        aria-label={text('profile_picture')}
        contentContainerStyle={styles.grid}
      >
        {avatars.map(({ imageUrl }, index) => {
          // Compared by address, which is also the `key`, so addresses must be unique. If the
          // present photo isn't in the list, no picture is marked, but "proceed" still works.
          const isChosen = imageUrl === chosen;
          return (
            <View key={imageUrl} style={styles.column}>
              <Button
                role="radio"
                aria-checked={isChosen}
                aria-label={`${text('profile_picture')} ${index + 1}`}
                onPress={() => onChoose(imageUrl)}
                style={[styles.ring, isChosen && styles.chosenRing]}
              >
                <Avatar photo={imageUrl} size={normalize(84)} />
                {isChosen && <Badge icon="Check" color={colors.success} />}
              </Button>
            </View>
          );
        })}
      </ScrollView>
      <RoundButton text={text('proceed')} disabled={!chosen} onPress={onProceed} />
    </>
  );
}

/**
 * A third of the width for each column gives three in a row. `ring` has a transparent border from
 * the start, so choosing a picture only colours it and the grid doesn't shift.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: normalize(8) },
  column: { width: `${100 / 3}%`, alignItems: 'center', paddingVertical: normalize(10) },
  ring: {
    borderWidth: 3,
    borderColor: colors.transparent,
    borderRadius: normalize(60),
    padding: 3,
  },
  chosenRing: {
    borderColor: colors.light,
    boxShadow: `0 0 12px ${COLORS.COLOR_FFFFFF66}`,
  },
});
