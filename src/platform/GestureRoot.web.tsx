import type { ReactNode } from 'react';

/** Browsers need no root for gestures, and the gesture library is a large part of a first load. */
export function GestureRoot({ children }: { children: ReactNode }) {
  return children;
}
