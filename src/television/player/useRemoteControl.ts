import { useCallback, useRef } from 'react';
import { useAppNavigation } from '#/navigation/params';
import { useBack } from '#/platform/focus';
import { useRemote } from '#/platform/focus/remote';
import { failureTexts } from '#/player/controls/prompts/failureTexts';
import type { Overlay } from '#/player/overlay';
import { usePlayer } from '#/player/PlayerContext';

/** Time between two jumps while Left or Right is held. */
const STEP_MILLISECONDS = 150;
/** How often the jumps get longer while Left or Right is held. */
const FASTER_MILLISECONDS = 1000;
/** For this long after a key press, the viewer may still be on the way to a button. */
const AIMING_MILLISECONDS = 3000;

/**
 * Left and Right seek while the seek bar has the focus, and while the controls are hidden. Before playback has started
 * and during advertisements, `isFree` is false, and the viewer can only pause and resume.
 */
export function useRemoteControl(overlay: Overlay, areControlsShown: boolean, isFree: boolean) {
  const player = usePlayer();
  const { control$ } = player;
  const navigation = useAppNavigation();
  const isOnSeekBar = useRef(false);
  const held = useRef<{ since: number; steppedAt: number }>(undefined);
  const lastKeyAt = useRef(0);
  const isForPicture = () => navigation.isFocused() && control$.get('selectedModal') === 'NONE';

  function step(direction: 1 | -1) {
    const now = Date.now();
    const { since, steppedAt } = held.current ?? { since: now, steppedAt: 0 };
    if (now - steppedAt < STEP_MILLISECONDS) return;
    held.current = { since, steppedAt: now };
    player.jump?.(direction, 1 + Math.floor((now - since) / FASTER_MILLISECONDS));
  }

  useRemote(
    ({ key }) => {
      lastKeyAt.current = Date.now();
      player.viewerActed?.();
      if (held.current) {
        held.current = undefined;
        player.landJump?.();
      } else if (!isForPicture()) {
        return;
      } else if (key === 'play' || key === 'pause') {
        control$.set('isPaused', key === 'pause');
      } else if (key === 'playPause' || (key === 'select' && !isFree && control$.get('isPaused'))) {
        control$.toggle('isPaused');
      } else if (isFree) {
        overlay.setOverlayTimeoutShow();
      }
    },
    ({ key, moved }) => {
      if (!isForPicture() || !isFree) return false;
      const isSeeking = player.jump && !moved && (isOnSeekBar.current || !areControlsShown);
      if (isSeeking && (key === 'left' || key === 'right')) {
        overlay.keepForAWhile();
        step(key === 'right' ? 1 : -1);
        return true;
      }
      // OK shows the controls only when it is released. If they appeared earlier, one of them would get the focus, and
      // the release would press it.
      if (key !== 'select') overlay.setOverlayTimeoutShow();
      return false;
    },
  );

  // The back key closes an open panel, then hides the controls, then leaves the player. While playback is paused, the
  // controls are not hidden: a paused player without controls would look frozen.
  useBack(() => {
    if (!navigation.isFocused()) return false;
    player.viewerActed?.();
    const panel = control$.get('selectedModal');
    const isQuestion = panel in failureTexts || panel === 'INACTIVE_PLAYBACK';
    if (panel !== 'NONE' && !isQuestion) player.closePanel();
    else if (areControlsShown && !isQuestion && !control$.get('isPaused'))
      overlay.setOverlayTimeoutHide();
    else player.onBackPress();
    return true;
  });

  const isAiming = useCallback(
    () => isOnSeekBar.current || Date.now() - lastKeyAt.current < AIMING_MILLISECONDS,
    [],
  );

  return {
    isAiming,
    seekBar: {
      onFocus: () => {
        isOnSeekBar.current = true;
      },
      onBlur: () => {
        isOnSeekBar.current = false;
      },
    },
  };
}
