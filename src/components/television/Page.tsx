import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useId } from 'react';
import { StyleSheet } from 'react-native';
import { FocusGroup, focus } from '#/platform/focus/remote';
import { colors } from '../theme/themeTokens';

export type PageProps = {
  children: ReactNode;
  /** `focusId` of the element that gets the focus first. By default that is the first element of the page. */
  begin?: string;
  /** Lets other code move the focus to the page, with `focus(focusId)`. */
  focusId?: string;
};

/**
 * Wraps every page on televisions. When the viewer comes back to the page, the element that had the focus last gets it
 * again. The back key opens the previous page, unless this page has its own `useBack`.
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
