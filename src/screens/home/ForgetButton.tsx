/*
 * Draws a round close icon in the top right corner of its parent, which takes an item off the
 * viewer's continue-watching list. A press sends the removal, and once that succeeds a toast
 * confirms it and the host's `onOwnChange` is called so that the rails can catch up. A failed
 * removal shows a toast and leaves the rails as they are.
 */
import { StyleSheet, View } from 'react-native';
import { applyCustomToast, Button, colors, failureToast, Icon, normalize } from '#/components';
import { getText, useText } from '#/localisation';
import type { RailItem } from '#/services/readers/railItem';
import { removeContentFromContinueWatching } from '#/services/watching/positions';
import { useRailHost } from './railHost';

export function ForgetButton({ item }: { item: RailItem }) {
  const text = useText();
  const { onOwnChange } = useRailHost();

  // `failureToast` is the second argument of `then`, so it handles a rejected removal but not an
  // error thrown by the success steps.
  const forget = () =>
    removeContentFromContinueWatching(item).then(() => {
      applyCustomToast(getText('cwromovetext'));
      onOwnChange();
    }, failureToast);

  return (
    <Button aria-label={`${text('remove')}: ${item.title}`} onPress={forget} style={styles.corner}>
      <View style={styles.circle}>
        <Icon name="Close" size={normalize(14)} />
      </View>
    </Button>
  );
}

/**
 * Shared by the circle's sides and its radius: half of the side makes the square round.
 */
const size = normalize(28);

const styles = StyleSheet.create({
  /** The padding enlarges the touch area: a press just beside the icon would otherwise open the film or episode. */
  corner: {
    position: 'absolute',
    top: 0,
    right: 0,
    padding: normalize(6),
    paddingBottom: normalize(10),
    paddingLeft: normalize(10),
  },
  circle: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: colors.shade,
  },
});
