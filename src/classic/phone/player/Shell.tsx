/*
 * Fits the classic controls, next-episode card and panels into the shared `PlayerShell`. It must
 * be rendered inside `PartsContext`, or `useParts` throws.
 */
import { useEffect } from 'react';
import type { ShellProps } from '#/player/types';
import { openAdvertiser } from './advertiser';
import { NextEpisodeCard } from './NextEpisodeCard';
import { OverlayControls } from './OverlayControls';
import { Panel } from './Panel';
import { useParts, usePlayer } from './parts';
import { useLastQuality } from './qualities';

const CONTROLS_STAY_MILLISECONDS = 10_000;

/** The player of the current release, with the controls and panels of an earlier release. */
export function Shell(props: ShellProps) {
  const { PlayerShell } = useParts();
  const { control$ } = usePlayer();
  const { overlay } = props;
  useEffect(() => overlay.stayFor(CONTROLS_STAY_MILLISECONDS), [overlay]);
  // Called here, not in the quality panel, so that the remembered quality applies even if that
  // panel is never opened.
  useLastQuality();
  // `props` is spread first so that the classic parts override any of the same name.
  return (
    <PlayerShell
      {...props}
      Controls={OverlayControls}
      Offers={NextEpisodeCard}
      Panel={Panel}
      openAdvertiser={(address) => openAdvertiser(control$, address)}
    />
  );
}
