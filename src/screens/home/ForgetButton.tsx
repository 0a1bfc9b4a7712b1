import { StyleSheet } from 'react-native';
import { applyCustomToast, colors, failureToast, IconButton, normalize } from '#/components';
import { getText, useText } from '#/localisation';
import { removeContentFromContinueWatching } from '#/services/watching';
import type { ContinueWatchingEntry } from '#/store/records';
import { useRailHost } from './railHost';

/** Takes a title off what the viewer has begun. */
export function ForgetButton({ entry }: { entry: ContinueWatchingEntry }) {
  const text = useText();
  const { onOwnChange } = useRailHost();
  const { id = '', title } = entry.contentEditorial ?? {};

  const forget = () =>
    removeContentFromContinueWatching({ contentId: `${id}` }).then(() => {
      applyCustomToast(getText('cwromovetext'));
      onOwnChange();
    }, failureToast);

  return (
    <IconButton
      icon="Close"
      label={`${text('remove')}: ${title}`}
      size={normalize(14)}
      onPress={forget}
      style={styles.button}
    />
  );
}

const size = normalize(28);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: normalize(6),
    right: normalize(6),
    width: size,
    height: size,
    margin: 0,
    padding: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: colors.shade,
  },
});
