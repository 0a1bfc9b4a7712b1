import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useId } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS } from '#/components';
import { FocusGroup, focus } from '#/platform/focus/remote';
import type { MenuItem } from '#/store/records';
import { useSideMenu } from './sideMenu';

type PageProps = {
  children: ReactNode;
  /** What has the focus first, by `focusId`, when it isn't the first element. */
  begin?: string;
};

/** What pages beside the side menu are given. They are made anew each time their entry is chosen. */
export type MenuPageProps = { entry: MenuItem };

const Frame = ({ id, begin, children }: PageProps & { id: string }) => (
  <FocusGroup focusId={id} begin={begin} remember trap style={styles.page}>
    {children}
  </FocusGroup>
);

function usePageId() {
  const id = useId();
  useFocusEffect(useCallback(() => void focus(id), [id]));
  return id;
}

/**
 * What every page of the television lies in. The first thing on it that can have the focus gets it; whoever comes back
 * finds it where they left. The back key leads to the page before, unless the page has a `useBack` of its own.
 */
export function Page(props: PageProps) {
  return <Frame id={usePageId()} {...props} />;
}

/** A page beside the side menu. The back key leads there, and so does Left at its left edge. */
export function MenuPage(props: PageProps) {
  const id = usePageId();
  useSideMenu(id);
  return <Frame id={id} {...props} />;
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.COLOR_000000 },
});
