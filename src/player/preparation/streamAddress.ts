/*
 * Reads or replaces the one stream address that the current platform plays.
 */
import platformFlags from '#/platform/flags';
import type { PlaybackUrls } from '#/services/readers/title';

export const streamAddress = ({ hls, dash }: PlaybackUrls = {}) =>
  platformFlags.isIOS ? hls?.fairplay : dash?.playready;

/**
 * The platform's format object is replaced whole, so other addresses inside it are dropped.
 */
export const withStreamAddress = (urls: PlaybackUrls, address: string): PlaybackUrls =>
  platformFlags.isIOS
    ? { ...urls, hls: { fairplay: address } }
    : { ...urls, dash: { playready: address } };
