import { flag, record, text } from './reading';

export interface DrmCredentials {
  authXmlToken?: string;
  /** Appended to the stream's URL. */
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

/** Reserves one of the few streams that an account may play at a time. */
export interface PlaybackSession {
  token?: string;
  isSessionAlive?: boolean;
}

export const toPlaybackSession = record<PlaybackSession>({ token: text, isSessionAlive: flag });
