import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useId } from 'react';
import { StyleSheet } from 'react-native';
import { FocusGroup, focus } from '#/platform/focus/remote';
import { colors } from '../theme/themeTokens';

export type PageProps = {
  children: ReactNode;
  /** What has the focus first, by `focusId`, when it isn't the first element. */
  begin?: string;
  /** The name by which others give the page the focus. */
  focusId?: string;
};

/**
 * What every page of the television lies in. The first thing on it that can have the focus gets it; whoever comes back
 * finds it where they left. The back key leads to the page before, unless the page has a `useBack` of its own.
 */
export function Page({ children, begin, focusId }: PageProps) {
  const ownId = useId();
  const id = focusId ?? ownId;
  useFocusEffect(useCallback(() => void focus(id), [id]));
  return (
    <FocusGroup focusId={id} begin={begin} remember trap style={styles.page}>
      {children}
    </FocusGroup>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.background },
});
