import { type ReactNode, useId, useLayoutEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FocusGroup, focus } from '#/platform/focus/remote';

type PanelFrameProps = {
  /** `focusId` of the element that gets the focus first, by default the first element. */
  begin?: string;
  /** The panel gets the focus when `isReady` becomes true, so this is false until the content has loaded. */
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
