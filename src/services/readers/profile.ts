/*
 * Reads a viewer's profile, in which only `id` is sure to be present, as an empty string if
 * missing.
 */
import type { ProfileRecord } from '#/store/types';
import { flag, id, record, text, texts } from './reading';

export const toProfileRecord = record<ProfileRecord>({
  id,
  profileName: text,
  profilePhoto: text,
  pinEnabled: flag,
  isDefaultProfile: flag,
  appLanguage: text,
  audioLanguage: text,
  subtitleLanguage: text,
  videoQuality: text,
  languages: texts,
  genres: texts,
});
