import { type ReactNode, useId, useLayoutEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FocusGroup, focus } from '#/platform/focus/remote';

type PanelFrameProps = {
  /** What has the focus first, by `focusId`, when it isn't the first element. */
  begin?: string;
  /** There is something to choose from. */
  isReady?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Holds the focus for as long as it is there. */
export function PanelFrame({ begin, isReady = true, style, children }: PanelFrameProps) {
  const id = useId();
  useLayoutEffect(() => {
    if (isReady) focus(id);
  }, [id, isReady]);
  return (
    <FocusGroup focusId={id} begin={begin} trap style={style}>
      {children}
    </FocusGroup>
  );
}
