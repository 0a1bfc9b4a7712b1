/*
 * Carries typed events from a player to its controls. `createPlayerEvents` keeps a set of
 * listeners for each event name, and `emit` calls them synchronously. Components subscribe through
 * `usePlayerEvent`, which unsubscribes when they unmount.
 */
import { useEffect, useRef } from 'react';
import type { VideoEvents } from '#/platform/video/types';

/** Events that players send to their controls. `updateSeekStatus` announces a seek, `onSeek` reports its end. */
export interface PlayerEventMap extends Pick<VideoEvents, 'onLoad' | 'onProgress' | 'onSeek'> {
  /** Sent before the player switches to another film or episode. */
  onContentChange(): void;
  updateSeekStatus(): void;
}

type EventName = keyof PlayerEventMap;

export function createPlayerEvents() {
  const listeners: { [Name in EventName]?: Set<PlayerEventMap[Name]> } = {};

  return {
    on<Name extends EventName>(name: Name, listener: PlayerEventMap[Name]) {
      // Being a set, it holds a function that is added twice only once, and the first
      // unsubscribing removes it.
      const own = (listeners[name] ?? new Set()) as Set<PlayerEventMap[Name]>;
      Object.assign(listeners, { [name]: own.add(listener) });
      return () => {
        own.delete(listener);
      };
    },
    emit<Name extends EventName>(name: Name, ...details: Parameters<PlayerEventMap[Name]>) {
      for (const listener of listeners[name] ?? []) {
        (listener as (...details: unknown[]) => void)(...details);
      }
    },
  };
}

export type PlayerEvents = ReturnType<typeof createPlayerEvents>;

export function usePlayerEvent<Name extends EventName>(
  playerEvents: PlayerEvents,
  name: Name,
  listener: PlayerEventMap[Name],
) {
  // The subscription calls whatever listener the last render passed. Callers can therefore pass
  // inline functions without a new subscription at each render, and the listener never sees
  // outdated values.
  const latest = useRef(listener);
  latest.current = listener;
  useEffect(
    () =>
      playerEvents.on(name, ((...details: unknown[]) =>
        (latest.current as (...details: unknown[]) => void)(...details)) as PlayerEventMap[Name]),
    [playerEvents, name],
  );
}
