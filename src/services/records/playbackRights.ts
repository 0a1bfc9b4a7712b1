import { flag, record, text } from './reading';

/** What a protected stream's licence is asked for with. */
export interface DrmCredentials {
  authXmlToken?: string;
  /** Follows the stream's address as it is. */
  cdnToken?: string;
  certificateURL?: string;
  widevineLicenseServer?: string;
  fairPlayLicenseServer?: string;
}

export const toDrmCredentials = record<DrmCredentials>({
  authXmlToken: text,
  cdnToken: text,
  certificateURL: text,
  widevineLicenseServer: text,
  fairPlayLicenseServer: text,
});

/** A place among the few streams that may play at a time. */
export interface PlaybackSession {
  token?: string;
  isSessionAlive?: boolean;
}

export const toPlaybackSession = record<PlaybackSession>({ token: text, isSessionAlive: flag });
