import { type ReactNode, useId, useLayoutEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FocusGroup, focus } from '#/platform/focus/remote';

type PanelFrameProps = {
  /** `focusId` of the element that gets the focus first. Without it, that is the first element. */
  begin?: string;
  /** The content is loaded, so the panel can take the focus. */
  isReady?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Takes the focus when it opens, and keeps it until it closes. */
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
