import { type ReactNode, useId, useLayoutEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FocusGroup, focus } from '#/platform/focus/remote';

type PanelFrameProps = {
  /** `focusId` of the element that gets the focus first, by default the first element. */
  begin?: string;
  /** False while the content is loading, because there is nothing in the panel yet that could take the focus. */
  isReady?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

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
