import { type ReactNode, useId, useLayoutEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FocusGroup, focus } from '#/platform/focus/remote';

type PanelFrameProps = {
  /** What has the focus first, by `focusId`, when it isn't the first element. */
  begin?: string;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Holds the focus for as long as it is there. */
export function PanelFrame({ begin, style, children }: PanelFrameProps) {
  const id = useId();
  useLayoutEffect(() => void focus(id), [id]);
  return (
    <FocusGroup focusId={id} begin={begin} trap style={style}>
      {children}
    </FocusGroup>
  );
}
